/*
 * Finds a scripted match's quest by number: 3 reads record "3", and no record gives null.
 */
namespace Brindlex.RefData;

public abstract class RiggedInGameQuestFtueStore : ReferenceStore<RiggedInGameQuestFtue>
{
    public static InGameQuest? Get(int gameNumber) => Get(gameNumber.ToString())?.InGameQuest;
}
