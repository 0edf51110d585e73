using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client.Tests;

/// <summary>Whoever explains something doesn't stand in front of it: officers, balloons, and the hand.</summary>
public sealed class GuidePlaceTests : IDisposable
{
    private const float TOUCH = 16, CHIP = 40, BORDER = 50;
    private const int SETTLING_FRAMES = 30;

    // Where finger, fist and sleeve lie on the hand's picture, as shares of it from the upper left, and half their size.
    private static readonly (float Place, float Half)[] HAND = [(0.17f, 0.06f), (0.42f, 0.22f), (0.74f, 0.2f)];

    private TestStage stage = new();
    private readonly List<string> covered = [];
    private string situation = "";

    public static TheoryData<int, int, Language, bool> Windows
    {
        get
        {
            var windows = new TheoryData<int, int, Language, bool>();
            foreach ((int width, int height) in new[] { (1920, 1080), (1440, 1080), (1280, 720) })
            {
                foreach (Language language in new[] { Language.EN, Language.DE, Language.AR })
                {
                    windows.Add(width, height, language, true);
                    windows.Add(width, height, language, false);
                }
            }

            return windows;
        }
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [MemberData(nameof(Windows))]
    public void The_tutorial_covers_nothing_that_it_speaks_of(int width, int height, Language language, bool isHexagonal)
    {
        Prepare(width, height, language, isHexagonal);
        Play(SamplePupil.BeginTutorial(stage));
    }

    [Theory]
    [MemberData(nameof(Windows))]
    public void The_training_covers_nothing_that_it_speaks_of(int width, int height, Language language, bool isHexagonal)
    {
        foreach ((int number, int variant) in new[] { (0, 12), (0, 10), (0, 8), (1, 12) })
        {
            using var other = new TestStage();
            stage = other;
            Prepare(width, height, language, isHexagonal);
            Play(SamplePupil.BeginTraining(stage, number, variant));
        }
    }

    private static void Prepare(int width, int height, Language language, bool isHexagonal)
    {
        Screen.SetSize(width, height);
        Localization.SelectedLanguage = language;
        SettingsController.NewInGameUI = isHexagonal;
    }

    private void Play(SamplePupil pupil)
    {
        SettingsController.StartTurnAnimation = true;
        pupil.FollowUntil(_ =>
        {
            LookAround(pupil);
            return pupil.Step is null or EndTutorial;
        });
        Assert.True(covered.Count == 0, string.Join("\n", covered));
    }

    private void LookAround(SamplePupil pupil)
    {
        if (Describe(pupil) == situation)
            return;

        stage.Step(SETTLING_FRAMES, 0.1);
        situation = Describe(pupil);
        (string, SKRect)[] guides = [.. FindOfficers(), .. FindBalloons()], hand = [.. FindHand()];
        foreach ((string what, SKRect place) in FindThings(pupil))
        {
            NoteWhoCovers(what, place, guides);
            NoteWhoCovers(what, SKRect.Inflate(place, -BORDER, -BORDER), hand);   // it touches the edge of a button
        }

        foreach ((string what, SKRect place) in FindLand(pupil))
            NoteWhoCovers(what, place, guides);
        foreach ((string what, SKRect place) in FindChips(pupil))
            NoteWhoCovers(what, place, [.. guides, .. FindPanels()]);
        foreach ((string what, SKRect place) in guides)
        {
            NoteWhoCovers(what, place, hand);
            if (!SKRect.Inflate(OnScreen.Whole, TOUCH, TOUCH).Contains(place))
                covered.Add($"{situation}: {what} {Write(place)} is cut off");
        }
    }

    private void NoteWhoCovers(string what, SKRect place, IEnumerable<(string, SKRect)> shapes)
    {
        foreach ((string who, SKRect shape) in shapes)
        {
            SKRect common = SKRect.Intersect(place, shape);
            if (common.Width > TOUCH && common.Height > TOUCH)
                covered.Add($"{situation}: {who} {Write(shape)} covers {what} {Write(place)}");
        }

    }

    private static string Write(SKRect place) => $"({place.Left:0} to {place.Right:0}, {place.Top:0} to {place.Bottom:0})";

    private static string Describe(SamplePupil pupil)
    {
        string isSpeaking = GeneralViewController.Instance.IsVisible() ? "the general speaks" : "";
        string isPointing = HandIndicatorViewController.Instance.IsOpen() ? "the hand points" : "";
        string isAiming = pupil.Match.ActiveTool is AttackOrTransferTool { NationFrom: not null } ? "at the target" : "";
        string isCounting = pupil.OpenWheel is null ? "" : "at the wheel";
        return $"{pupil.Step?.GetType().Name} {pupil.Step?.stepName}{pupil.Step?.explanationKey} {isSpeaking}{isPointing}{isAiming}{isCounting}";
    }

    private static IEnumerable<(string, SKRect)> FindThings(SamplePupil pupil)
    {
        GameViewController match = pupil.Match;
        if (match.startTurnViewController.IsOpen)
            yield return ("the button that goes on", Find(match.startTurnViewController.dismissButton));
        if (pupil.OpenWheel is { } wheel)
            yield return ("the wheel's seal", Find(wheel.confirmButton));
        if (pupil.Step is TutorialSelectCardNode { LeavesPlayerFree: false } card)
            yield return ("the card", Find(match.CardDeckView.GetCardDeckItemFor(card.cardType)!));
        if (pupil.Step is TutorialEndTurnNode)
            yield return ("the button that ends the turn", Find(match.endTurnButton));
    }

    private static IEnumerable<(string, SKRect)> FindLand(SamplePupil pupil) =>
        pupil.Match.ActiveTool is PlaceTroopTutorialTool ? FindTerritories(pupil).Select(id => ($"the land of {id}", pupil.FindLand(id))) : [];

    private static int[] FindTerritories(SamplePupil pupil) => pupil.Match.ActiveTool switch
    {
        PlaceTroopTutorialTool { Step: { } placement } => [.. placement.nationIds],
        AttackOrTransferTutorialTool { Step: { } attack } => [attack.attackFrom, attack.attackTo],
        AirStrikeTutorialTool { Step: { } strike } => [strike.nationId],
        _ => [],
    };

    private static IEnumerable<(string, SKRect)> FindChips(SamplePupil pupil)
    {
        foreach (int id in FindTerritories(pupil))
        {
            Vector3 chip = pupil.Match.mapViewController.GetNationViewController(id)!.GetTroopPosition();
            Vector3 seen = pupil.Match.cameraController.camera.WorldToScreen(chip) / ScreenScaler.Scale;
            yield return ($"the troops of {id}", new SKRect(seen.X - CHIP, seen.Y - CHIP, seen.X + CHIP, seen.Y + CHIP));
        }
    }

    private static IEnumerable<(string, SKRect)> FindOfficers() =>
        Eyes.All<GuideView>().SelectMany(guide => new[] { ("an officer", Find(guide.bust)), ("his balloon", Find(guide.balloon)) });

    private static IEnumerable<(string, SKRect)> FindBalloons() =>
        Eyes.All<BalloonView>().Select(view => ("a balloon", Find(view.balloon)));

    private static IEnumerable<(string, SKRect)> FindPanels() =>
        [.. Eyes.All<RoundPlate>().Select(plate => ("the round", Find(plate))), .. Eyes.All<HeaderPlayerView>().Select(view => ("a portrait", Find(view)))];

    private static IEnumerable<(string, SKRect)> FindHand()
    {
        if (!HandIndicatorViewController.Instance.IsOpen())
            yield break;

        Image picture = Eyes.All<Image>().Single(image => image.Sprite?.Name == "PointingHand");
        Vector2 size = picture.Rect.Size;
        foreach ((float place, float half) in HAND)
        {
            Vector2 offset = new Vector2(place, -place) * size;
            Vector3 middle = picture.Transform.ToWorld(new Vector3(picture.Rect.Min.X + offset.X, picture.Rect.Max.Y + offset.Y, 0)) / ScreenScaler.Scale;
            yield return ("the hand", SKRect.Inflate(new SKRect(middle.X, middle.Y, middle.X, middle.Y), half * size.X, half * size.Y));
        }
    }

    private static SKRect Find(Component component) => OnScreen.Find(component.SceneObject.Rect);
}
