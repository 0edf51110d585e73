namespace EmberAndOath.Client;

/// <summary>How an account gets to know the game after the tutorial match. It is fixed when the account is made.</summary>
public enum OnboardingKind
{
    /// <summary>A guided walk through the menu: open a chest, upgrade a card.</summary>
    MENU_TOUR,

    /// <summary>A list of tasks on the home page, two of which are to win the training matches.</summary>
    TASKS,

    /// <summary>Two training matches, started from a home page of their own, then a chest and an upgrade in the menu.</summary>
    TRAINING,
}
