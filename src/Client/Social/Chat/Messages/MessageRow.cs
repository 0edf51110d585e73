/*
 * Lays out one chat message: a portrait, and a balloon with a head line (name, clan, admin ribbon,
 * date) above the text. A derived class fills the labels of the head and then calls Show, which
 * sets colours and text, starts the date's refresh, measures everything and clears the new mark.
 * Arrange stores the measured height in bodyHeight, and ShowNewMarker turns that into the row's
 * final height. The date is the one part that keeps changing afterwards, by a routine that starts
 * again whenever the row is enabled.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A message in a balloon beside its sender's portrait, as high as its text needs. The player's own messages stand at the right.</summary>
public abstract class MessageRow : Widget
{
    /// <summary>
    /// Longer than the 60 seconds for which UpdateDate shows the "recent" text, so a message of age
    /// 0 at one refresh has left that text by the next.
    /// </summary>
    public const float REFRESH_TIME_SECONDS_INTERVAL = 65;

    /// <summary>The height with one line of text.</summary>
    public const float LEAST_HEIGHT = 2 * GAP + HEAD + LINE + FOOT;

    private const float GAP = 17, HEAD = 84, LINE = 66, FOOT = 20, MARGIN = 44, BESIDE_AVATAR = 200, HEAD_GAP = 24;
    private const float WIDEST_TEXT = 1900, WIDEST_HEAD = 2160;

    public readonly MessageBalloon balloon = new();
    public readonly Caption messageLabel = new() { LocalizesAlignment = true };
    public readonly Caption dateLabel = new();
    public readonly NewMark newMarker = new() { Active = false };

    protected readonly AvatarHexagon avatarView = new() { Size = 132, Place = Place.At(Spot.CENTRE) };
    protected readonly Box portrait = new();
    protected readonly Caption nameLabel = new(), clanLabel = new() { Active = false };
    protected readonly Ribbon adminMarker = new()
    {
        Text = Localization.Say(LocKey.CHAT_ADMIN), IsGain = true, Width = 260, Height = 62, Active = false,
    };

    /// <summary>
    /// Holds portrait and balloon, so that both move down together when the new mark stands above
    /// them.
    /// </summary>
    private readonly Box body = new();
    private readonly Row head;
    private long creationDate;
    /// <summary>
    /// Height without the new mark. Arrange sets it, and ShowNewMarker needs it.
    /// </summary>
    private float bodyHeight;

    protected MessageRow()
    {
        portrait.AddChild(avatarView);
        // The head begins 16 below the balloon's top and is 68 high, so it ends at HEAD (84),
        // where the text starts. The empty growing box takes the spare width and pushes the date
        // to the far end.
        head = new Row
        {
            Place = Place.Top(HEAD - 16, MARGIN, 16, MARGIN), Spacing = HEAD_GAP,
            Children = [nameLabel, clanLabel, adminMarker, new Box { Grow = 1, Width = 0 }, dateLabel],
        };
        balloon.AddChild(head);
        balloon.AddChild(messageLabel);
        body.AddChild(portrait);
        body.AddChild(balloon);
        Children = [body, newMarker];
    }

    /// <summary>Whether the mark of new messages stands below the message instead of above it.</summary>
    protected bool IsMarkedBelow { get; init; }

    /// <summary>A longer text ends with "…"; 0 shows all of it.</summary>
    protected int MostLines { get; init; }

    /// <summary>
    /// Call it after Show, which measures bodyHeight and hides the mark again. A row of 204 grows
    /// to 300 with the mark; the body starts at 96 if the mark is above, or stays at 0 with the
    /// mark at 204 below it.
    /// </summary>
    public void ShowNewMarker(bool isShown)
    {
        newMarker.Active = isShown;
        float mark = isShown ? NewMark.HEIGHT : 0;
        newMarker.Place = Place.Top(NewMark.HEIGHT, top: IsMarkedBelow ? bodyHeight : 0);
        body.Place = Place.Top(bodyHeight, top: IsMarkedBelow ? 0 : mark);
        Height = bodyHeight + mark;
    }

    public void UpdateDate()
    {
        // A creation date ahead of the server's clock counts as age 0, so it reads as recent and
        // not as a negative time.
        long seconds = Math.Max(0, ServerClock.Now - creationDate) / ServerClock.SECOND;
        dateLabel.Text = seconds < 60
            ? Localization.Say(LocKey.CHAT_MESSAGE_RECENT)
            : Localization.Prepare(StringUtils.GetShortTimeString(seconds, Localization.SelectedLanguageCursive));
    }

    protected override void OnEnable() => RestartAge();

    /// <summary>Call this after the labels of the first line are filled, because they also decide the width.</summary>
    protected void Show(string text, long date, bool isOwn)
    {
        // The order matters: UpdateDate reads the creation date, and Arrange measures labels that
        // must already have their format and text.
        creationDate = date;
        Dress(isOwn);
        messageLabel.Written = FilterManager.Instance.Filter(text);
        RestartAge();
        Arrange(isOwn);
        ShowNewMarker(false);
    }

    private void RestartAge()
    {
        // Stops the earlier refresh first, so that a reused row doesn't run two. An inactive row
        // gets its date text just once here, and OnEnable starts the refresh later.
        StopAllRoutines();
        if (IsActiveAndEnabled)
            StartRoutine(Routines.Every(REFRESH_TIME_SECONDS_INTERVAL, UpdateDate));
        else
            UpdateDate();
    }

    private void Dress(bool isOwn)
    {
        balloon.IsOwn = isOwn;
        nameLabel.Format = TextStyle.Display(52).In(isOwn ? Palette.WAX.Base : Palette.BRASS.Bright) with { Ellipsis = true };
        clanLabel.Format = dateLabel.Format = TextStyle.Body(40).In(isOwn ? Palette.PAPER_QUIET : Palette.TEXT_FAINT) with { Ellipsis = true };
        messageLabel.Format = TextStyle.PARAGRAPH.In(isOwn ? Palette.PAPER_INK : Palette.TEXT).Flowing with { LineHeight = LINE, MinSize = 0, MaxLines = MostLines };
    }

    /// <summary>
    /// Example: a head of 700 asks for 760 and a text of 1200.4 by 132 for 1202.4, so the content
    /// is 1203 wide and the balloon 1291. The balloon is 84 + 132 + 20 = 236 high and the body 270.
    /// An empty text still gets one line, which gives LEAST_HEIGHT.
    /// </summary>
    private void Arrange(bool isOwn)
    {
        // Spare width for the date, whose text can become longer at a refresh, when nothing is
        // measured again.
        const float ROOM_TO_AGE = 60;
        float headWidth = MathF.Min(WIDEST_HEAD, head.PreferredSize(Axis.HORIZONTAL) + ROOM_TO_AGE);
        Vector2 text = messageLabel.GetPreferredSize(MathF.Max(WIDEST_TEXT, headWidth));
        float width = MathF.Ceiling(MathF.Max(text.X + 2, headWidth));
        float height = HEAD + MathF.Ceiling(MathF.Max(LINE, text.Y)) + FOOT;
        Spot side = isOwn ? Spot.TOP_RIGHT : Spot.TOP_LEFT;
        portrait.Place = Place.At(side, 8, GAP + 4, avatarView.Width, avatarView.Height);
        balloon.Place = Place.At(side, BESIDE_AVATAR, GAP, width + 2 * MARGIN, height);
        messageLabel.Place = Place.Fill(MARGIN, HEAD, MARGIN, 0);
        bodyHeight = height + 2 * GAP;
    }
}
