namespace EmberAndOath.Client;

public sealed class OnboardingView : View
{
    public OnboardingHeaderView onboardingHeaderView = null!;
    public LessonRow horizontalScrollSnap = null!;
    public EmberButton playButton = null!;

    /// <summary>The three matches as they stand after so many were won, the tutorial included.</summary>
    public void ShowLessons(int won)
    {
        foreach ((int index, LessonCard card) in horizontalScrollSnap.cards.Index())
            card.Show(isWon: index < won, isDue: index == won);
    }
}
