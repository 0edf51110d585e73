using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

/// <summary>Notes where the general, the captain, balloons or the hand cover something, measured by what is drawn.</summary>
internal sealed class GuideWatch
{
    private const float TOUCH = 16, BORDER = 50;

    // Where finger, fist and sleeve lie on the hand's picture, as shares of it from the upper left, and half their size.
    private static readonly (float Place, float Half)[] HAND = [(0.17f, 0.06f), (0.42f, 0.22f), (0.74f, 0.2f)];

    private readonly List<string> covered = [];
    private readonly List<string> situations = [];

    /// <summary>A line for each thing that was covered.</summary>
    public string Covered => string.Join("\n", covered);

    /// <summary>The situations that were checked.</summary>
    public IReadOnlyList<string> Situations => situations;

    private static IEnumerable<(string, SKRect)> Speakers =>
    [
        .. Eyes.All<GuideView>().Select(guide => ("an officer", Find(guide.bust))),
        .. Eyes.All<GuideView>().Select(guide => ("his balloon", Find(guide.balloon))),
        .. Eyes.All<BalloonView>().Select(view => ("a balloon", Find(view.balloon))),
    ];

    private static IEnumerable<(string, SKRect)> Hand
    {
        get
        {
            if (!HandIndicatorViewController.Instance.IsOpen())
                yield break;

            Image picture = Eyes.All<Image>().Single(image => image.Sprite?.Name == "PointingHand");
            foreach ((float place, float half) in HAND)
            {
                Vector2 inPicture = new Vector2(picture.Rect.Min.X, picture.Rect.Max.Y) + new Vector2(place, -place) * picture.Rect.Size;
                Vector3 middle = picture.Transform.ToWorld(new Vector3(inPicture, 0)) / ScreenScaler.Scale;
                yield return ("the hand", SKRect.Inflate(new SKRect(middle.X, middle.Y, middle.X, middle.Y),
                    half * picture.Rect.Width, half * picture.Rect.Height));
            }
        }
    }

    public static SKRect Find(Component component) => OnScreen.Find(component.SceneObject.Rect);

    public void Begin(string situation)
    {
        situations.Add(situation);
        foreach ((string who, SKRect place) in Speakers)
        {
            NoteIfCovered(who, place, Hand);
            if (!SKRect.Inflate(OnScreen.Whole, TOUCH, TOUCH).Contains(place))
                covered.Add($"{situation}: {who} {Write(place)} is cut off");
        }
    }

    /// <summary>Checks a button or a card. The hand may touch its edge.</summary>
    public void Check(string thing, Component component)
    {
        SKRect place = Find(component);
        NoteIfCovered(thing, place, Speakers);
        NoteIfCovered(thing, SKRect.Inflate(place, -BORDER, -BORDER), Hand);
    }

    /// <summary>Checks a part of the map, which these panels must not cover either.</summary>
    public void Check(string land, SKRect place, params IEnumerable<Component> panels) =>
        NoteIfCovered(land, place, Speakers.Concat(panels.Select(panel => (panel.GetType().Name, Find(panel)))));

    private void NoteIfCovered(string what, SKRect place, IEnumerable<(string, SKRect)> shapes)
    {
        foreach ((string who, SKRect shape) in shapes)
        {
            SKRect common = SKRect.Intersect(place, shape);
            if (common.Width > TOUCH && common.Height > TOUCH)
                covered.Add($"{situations[^1]}: {who} {Write(shape)} covers {what} {Write(place)}");
        }
    }

    private static string Write(SKRect place) => $"({place.Left:0} to {place.Right:0}, {place.Top:0} to {place.Bottom:0})";
}
