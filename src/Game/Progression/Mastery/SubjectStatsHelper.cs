/*
 * Declares answer statistics by subject, from key names to a correct rate; each method throws
 * NotImplementedException, so no count is read or written here.
 */
namespace Brindlex.Progression;

public static class SubjectStatsHelper
{
    public static string GetSubjectQuestionsAnsweredKey(string subject) => throw new NotImplementedException();
    public static string GetSubjectQuestionsAnsweredCorrectlyKey(string subject) => throw new NotImplementedException();
    public static void UpdateSubjectAnsweredStats(string subject, bool answerCorrect) => throw new NotImplementedException();
    public static float GetCorrectRateForSubject(string subject) => throw new NotImplementedException();
}
