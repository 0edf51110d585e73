namespace EmberAndOath.Client;

public sealed class OnboardingView : View
{
    public OnboardingHeaderView onboardingHeaderView = null!;
    public LessonRow horizontalScrollSnap = null!;
    public EmberButton playButton = null!;

    /// <summary>Shows which matches are won, next and locked. The victories include the tutorial match.</summary>
    public void ShowLessons(int won)
    {
        foreach ((int index, LessonCard card) in horizontalScrollSnap.cards.Index())
            card.Show(isWon: index < won, isDue: index == won);
    }
}
