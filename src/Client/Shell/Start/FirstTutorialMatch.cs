namespace EmberAndOath.Client;

/// <summary>Decides whether the game starts with the tutorial match instead of the menu. How that is remembered depends on the account.</summary>
public static class FirstTutorialMatch
{
    public static bool IsDue(UserInfo user) => user.accountInfo.Onboarding switch
    {
        OnboardingKind.TRAINING => !user.newDeckInfo.cards.ContainsKey(CardType.REINFORCEMENTS)
            && !PersistentData.HasKey(Variables.TUTORIAL_MATCH_PLAYED),
        OnboardingKind.TASKS => !OnboardingTasks.HasTaskRevealed(user.userOnboarding, OnboardingTasks.BASIC_TRAINING),
        _ => user.statsInfo.tutorialStep == 0,
    };
}
