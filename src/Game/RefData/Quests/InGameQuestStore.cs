/*
 * Keeps the quests that RiggedInGameQuestFtue looks up by reference.
 */
namespace Brindlex.RefData;

public abstract class InGameQuestStore : ReferenceStore<InGameQuest>;
