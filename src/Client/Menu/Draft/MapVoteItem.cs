/*
 * Initialize takes the data of one map and derives from it whether the picture is picked and
 * whether it can be clicked. A click raises OnMapVote and changes nothing here; the new state
 * comes with the next data. Update moves the raised box towards the size that fits the state, so a
 * change of data shows as a smooth movement. The seals lie outside that box and keep their size.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <param name="choosenMapType">Null during the vote.</param>
public sealed record MapVoteItemData(MapType mapType, List<UserMapVote> userMapVotes, MapType? choosenMapType);

/// <summary>A map to vote for, with a seal for each vote below it. Highlights the player's choice, and after the vote the chosen map.</summary>
public sealed class MapVoteItem : Widget, IPoolObject<MapVoteItemData>
{
    public const float HEIGHT = 1100;

    private const float PICTURE = 760, RAISED = 1.08f, POINTED_AT = 1.03f, GROWTH_A_SECOND = 14;

    public readonly PictureFrame mapImage = new() { Bite = 44, Place = Place.Top(PICTURE) };

    public Signal<MapType> OnMapVote = new();

    private readonly Ribbon mapNameLabel = new() { Place = Place.At(Spot.TOP, 0, PICTURE - 66, 720, 132) };
    private readonly VoteCount voteCountLabel = new() { Place = Place.At(Spot.TOP_RIGHT, 10, -50) };
    private readonly Box raised;
    private readonly ObjectPool<UserMapVoteItem, UserMapVote> votesPool;
    /// <summary>
    /// Null until Initialize has run, so MapType and ButtonClick_Vote can't be used before.
    /// </summary>
    private MapVoteItemData data = null!;

    public MapVoteItem()
    {
        Touchable = false;
        Row votesContainer = new Row { Place = Place.Bottom(UserMapVoteItem.HEIGHT), Along = Align.CENTRE, Spacing = 30 }
            .Pool(out votesPool, () => new UserMapVoteItem());
        Children = [votesContainer, raised = new Box { Place = Place.Top(PICTURE), Children = [mapImage, mapNameLabel, voteCountLabel] }];
        mapImage.onClick += ButtonClick_Vote;
    }

    public MapType MapType => data.mapType;

    public int Votes => voteCountLabel.Count;

    public void Initialize(MapVoteItemData content)
    {
        data = content;
        bool isOver = data.choosenMapType != null;
        mapImage.Sprite = data.mapType.GetSprite();
        // The meaning changes with the end of the vote: first it marks the map the local player
        // voted for, then the chosen one, even if the player wanted another.
        mapImage.IsPicked = isOver
            ? data.choosenMapType == data.mapType
            : data.userMapVotes.Exists(vote => vote.userId == InformationController.LocalUserId);
        // Depends on IsPicked, so it has to follow it. After the vote, the chosen map stays
        // interactable, which also keeps its name from turning grey below.
        mapImage.Interactable = !isOver || mapImage.IsPicked;

        mapNameLabel.Text = Localization.Say(data.mapType.GetName());
        mapNameLabel.IsSoot = !mapImage.IsPicked;
        mapNameLabel.IsGrey = !mapImage.Interactable;

        // Adds up the values of the votes, while the pool shows one seal per vote, so the number
        // can differ from the count of seals if a vote has a value other than 1.
        voteCountLabel.Count = data.userMapVotes.Sum(vote => vote.GetValue());
        votesPool.Set(data.userMapVotes);
    }

    public void ButtonClick_Vote() => OnMapVote.Invoke(data.mapType);

    protected override void Update()
    {
        float size = raised.Transform.LocalScale.X;
        float wanted = mapImage.IsPicked ? RAISED : mapImage.State == ControlState.HOVER ? POINTED_AT : 1;
        // Covers a share of the remaining distance in each frame. With a delta of 0.02 seconds the
        // share is 14 * 0.02 = 0.28, so a step from 1 towards 1.08 leads to 1.0224. The limit of 1
        // keeps a long frame from overshooting, and differences up to 0.001 are left as they are.
        if (MathF.Abs(wanted - size) > 0.001f)
            raised.Transform.LocalScale = new Vector3(float.Lerp(size, wanted, MathF.Min(1, GROWTH_A_SECOND * GameTime.Delta)));
    }

    /// <summary>
    /// The number in the corner of a map, on a hexagon that is light with votes and dark without.
    /// </summary>
    private sealed class VoteCount : Widget
    {
        private const float SIZE = 170;

        private static readonly Gradient VELLUM = new(Palette.VELLUM_LIGHT, Palette.VELLUM_DARK), SOOT = new(Palette.SOOT_3, Palette.SOOT_1);

        private readonly Label label = new() { Place = Place.Fill() };

        public VoteCount()
        {
            Width = SIZE * Shapes.HEXAGON_WIDTH;
            Height = SIZE;
            Touchable = false;
            AddChild(label);
        }

        public int Count
        {
            get;
            set
            {
                // Stores the value in the property's own field, from which Draw takes its colours.
                // The label is a separate child and has to be updated by hand.
                ChangeLook(ref field, value);
                label.Text = Formats.Number(value);
                label.Format = TextStyle.Display(116).In(value > 0 ? Palette.WAX.Base : Palette.TEXT_FAINT).Centred;
            }
        }

        protected override void Draw(SKCanvas canvas)
        {
            var middle = new SKPoint(Width / 2, Height / 2);
            Shape face = Shapes.Hexagon(middle, SIZE);
            canvas.Drop(face, Shadow.PAPER);
            canvas.Fill(face, Count > 0 ? VELLUM : SOOT);
            canvas.Outline(face, Palette.INK, 8);
            canvas.Outline(Shapes.Hexagon(middle, SIZE - 28), (Count > 0 ? Palette.PAPER_QUIET : Palette.BRASS.Base).Fade(0.55f), 3);
        }
    }
}
