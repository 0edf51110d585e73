/*
 * Reports a new player's task states and training matches and claims the rewards for tasks.
 * Changes to tasks answer with a bare result, while GetUserOnboarding parses its whole unpacked
 * data and FixedMatchResult splits its reply into two parts.
 */
using static EmberAndOath.Client.Service;

namespace EmberAndOath.Client;

public enum OnboardingServiceResult { SUCCESS = 0, INVALID_DATA = 1, CONNECTION_FAILED = 2, UNKNOWN_ERROR = 3 }

/// <summary>A new player's tasks and training matches.</summary>
public static class OnboardingService
{
    /// <summary>
    /// The dictionary goes out as one member, "taskStates", with the task ids as its keys.
    /// </summary>
    public static void ChangeTaskStates(IReadOnlyDictionary<string, TaskStateType> taskStates, Action<OnboardingServiceResult> callback) =>
        Post("/api/onboarding/changeTaskStates", new { taskStates }, callback);

    /// <summary>
    /// The expected reward is sent along with the task's id, and the reply doesn't name the amount
    /// credited.
    /// </summary>
    public static void ClaimTaskReward(string taskId, int hardReward, Action<OnboardingServiceResult> callback) =>
        Post("/api/onboarding/claimTaskReward", new AboutTask(taskId, hardReward), callback);

    public static void GetUserOnboarding(long userId, Action<OnboardingServiceResult, UserOnboarding?> callback) =>
        Post("/api/onboarding/getUserOnboarding", new { userId }, Answer.To(callback, reply => reply.Data.Unpacked.As<UserOnboarding>()));

    /// <summary>Gives the player's record as JSON, and what the match earned.</summary>
    public static void FixedMatchResult(
        int position, GameSettings gameSettings, string gameJson, IReadOnlyList<string> matchActions, int tutorialVariant,
        Action<OnboardingServiceResult, string?, MatchResultData?> callback) =>
        Post("/api/onboarding/fixedMatchResult", new { position, gameSettings, gameJson, matchActions, tutorialVariant },
            Answer.To(callback, reply =>
                (reply.Data.Unpacked["userInfo"].Text, reply.Data.Unpacked["matchResultData"].As<MatchResultData>())));

    public static LocKey GetLocKey(this OnboardingServiceResult result) => ResultTexts.Of(result);
}
