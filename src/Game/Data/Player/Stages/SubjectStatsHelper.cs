/*
 * Keeps two counters for each subject in the user data, under keys built from its name, and
 * divides them for the rate of correct answers.
 */
namespace Brindlex.Data;

/// <summary>How many clues of each subject the player was asked, and got right.</summary>
public static class SubjectStatsHelper
{
    public static string GetSubjectQuestionsAnsweredKey(string subject) => $"number_of_{subject}_questions_answered";

    public static string GetSubjectQuestionsAnsweredCorrectlyKey(string subject) =>
        $"number_of_{subject}_questions_answered_correctly";

    public static void UpdateSubjectAnsweredStats(string subject, bool answerCorrect)
    {
        Increment(GetSubjectQuestionsAnsweredKey(subject));
        if (answerCorrect)
            Increment(GetSubjectQuestionsAnsweredCorrectlyKey(subject));

        static void Increment(string key) => UserDataStore.Set(key, UserDataStore.GetInt(key, 0) + 1);
    }

    public static float GetCorrectRateForSubject(string subject)
    {
        var answered = GetSubjectQuestionsAnsweredKey(subject);
        var correct = GetSubjectQuestionsAnsweredCorrectlyKey(subject);
        // The second key appears with the first correct answer, so until then the rate is 0.
        // Increment stores at least 1 in a new counter, which keeps the divisor from being zero.
        if (!UserDataStore.Exists(answered) || !UserDataStore.Exists(correct))
            return 0;
        return (float)UserDataStore.GetInt(correct) / UserDataStore.GetInt(answered);
    }
}
