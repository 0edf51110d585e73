using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The first three matches side by side. The middle one is enlarged, and a click moves another one there.</summary>
public sealed class LessonRow : Widget
{
    public const int LESSONS = 3;

    private const float STEP = 1370, SMALL = 0.6f, TURN_SECONDS = 0.55f;

    public readonly LessonCard[] cards = [.. Enumerable.Range(1, LESSONS).Select(number => new LessonCard(number))];

    public Signal OnChosen = new();

    private float page;

    public LessonRow()
    {
        Touchable = false;
        Children = cards;
        foreach ((int index, LessonCard card) in cards.Index())
            card.picture.onClick += () => GoTo(index);
    }

    /// <summary>The index of the match in the middle, or of the one that is moving there.</summary>
    public int Chosen { get; private set; }

    /// <summary>A target after the last match moves to the last match.</summary>
    public void GoTo(int target, bool isImmediate = false)
    {
        float start = page;
        Chosen = Math.Min(target, LESSONS - 1);
        StopAllRoutines();
        if (isImmediate)
            Arrange(Chosen);
        else
            StartRoutine(Routines.Over(TURN_SECONDS, share => Arrange(float.Lerp(start, Chosen, Motion.Landing.Evaluate(share)))));
        OnChosen.Invoke();
    }

    private void Arrange(float middle)
    {
        page = middle;
        foreach ((int index, LessonCard card) in cards.Index())
        {
            float away = MathF.Abs(index - page), near = MathF.Min(away, 1);
            float distance = STEP * near + (away - near) * (SMALL * LessonCard.WIDTH + 90);
            card.Rect.AnchoredPosition = new Vector2(MathF.Sign(index - page) * distance, 0);
            card.Transform.LocalScale = new Vector3(float.Lerp(1, SMALL, near));
        }
    }
}
