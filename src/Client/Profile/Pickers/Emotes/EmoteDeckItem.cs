/*
 * Draws one hexagonal slot of the emote deck, which is filled, empty or locked. Initialize derives
 * the picture, the remove button and the lock from the slot's emote and index. A press on the
 * remove button raises OnRemove with the emote, and the slot waits for new data to change its
 * look.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <param name="emoteType">NONE for an empty slot.</param>
public readonly record struct EmoteDeckItemData(EmoteType emoteType, int index);

/// <summary>One of the slots for the emotes that the player can use in a match.</summary>
public sealed class EmoteDeckItem : Widget, IPoolObject<EmoteDeckItemData>
{
    public const float SIZE = 290;

    public Signal<EmoteType> OnRemove = new();

    public readonly RoundButton removeButton = new() { Symbol = "Cross", Radius = 46, Place = Place.At(Spot.TOP_RIGHT, 8, -8) };
    private readonly EmotePicture picture = new() { Place = Place.Centre(200, 200) };
    private readonly LockMark lockMark = new() { Size = 130, Place = Place.At(Spot.CENTRE) };

    public EmoteDeckItem()
    {
        Width = SIZE * Shapes.HEXAGON_WIDTH;
        Height = SIZE;
        Touchable = false;
        Children = [picture, lockMark, removeButton];
        removeButton.onClick += ButtonClick_Remove;
    }

    /// <summary>
    /// Set through ChangeLook, because Draw picks its colours by whether the slot is empty.
    /// </summary>
    public EmoteType Emote { get; private set => ChangeLook(ref field, value); }
    public bool IsLocked => lockMark.Active;

    public void Initialize(EmoteDeckItemData data)
    {
        Emote = data.emoteType;
        picture.Show(Emote, moves: false);
        removeButton.Active = Emote != EmoteType.NONE;
        // Indexes count from 0, so the first FREE_EMOTES_SLOTS slots have no lock. A filled slot
        // is not locked either, even without VIP, so its emote can still be removed.
        lockMark.Active = Emote == EmoteType.NONE && data.index >= Constants.FREE_EMOTES_SLOTS
            && !InformationController.Instance.UserInfo.economyInfo.vipSubscriptionActive.Value;
    }

    public void ButtonClick_Remove() => OnRemove.Invoke(Emote);

    protected override void Draw(SKCanvas canvas)
    {
        bool isEmpty = Emote == EmoteType.NONE;
        Shape place = Shapes.Hexagon(new SKPoint(Width / 2, Height / 2), Height);
        canvas.Fill(place, isEmpty ? Palette.INK.Fade(0.6f) : Palette.SOOT_3);
        canvas.Outline(place, Palette.INK, 14);
        // Drawn after the wider dark outline, so that the thin brass line lies on top of it.
        canvas.Outline(place, Palette.BRASS.Bright.Fade(isEmpty ? 0.3f : 1), 5);
    }
}
