namespace EmberAndOath.Client;

/// <summary>
/// Decides whether the game begins with a tutorial match in place of the menu. Each variant of the tutorial stores in its own way
/// that this match has been played.
/// </summary>
public static class FirstTutorialMatch
{
    public static bool IsDue(UserInfo user)
    {
        bool wasPlayedHere = PersistentData.HasKey(Variables.TUTORIAL_MATCH_PLAYED);
        return user.accountInfo.GetTutorialVariant switch
        {
            >= 12 => !user.newDeckInfo.cards.ContainsKey(CardType.REINFORCEMENTS) && !wasPlayedHere,
            1 or 4 or 5 => user.statsInfo is { tutorialComplete: false, tutorialStep: 0 } && !wasPlayedHere,
            _ => user.accountInfo.HasTasks
                ? !OnboardingTasks.HasTaskRevealed(user.userOnboarding, OnboardingTasks.BASIC_TRAINING)
                : user.statsInfo.tutorialStep == 0,
        };
    }
}
