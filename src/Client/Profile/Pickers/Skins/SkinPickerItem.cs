/*
 * Draws a skin's square picture with a glow and a line around the picked one. A tap only reports
 * the skin through OnSelect, and the picker then sets IsPicked on the items. Draw depends on the
 * picture, IsPicked and the control state, so a change of these has to lead to a redraw.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A skin in the grid of skins. The one that the picker shows at the moment is highlighted.</summary>
public sealed class SkinPickerItem : Button, IPoolObject<SkinType>
{
    public const float SIZE = 276, GAP = 14;

    public Signal<SkinType> OnSelect = new();

    private readonly LockMark lockMark = new() { Size = 84, Place = Place.At(Spot.TOP_RIGHT, 6, 12) };
    private Sprite? picture;

    public SkinPickerItem()
    {
        SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.SOFT });
        AddChild(lockMark);
        onClick += ToggleChange_Select;
    }

    public SkinType Skin { get; private set; }
    public bool IsPicked { get; set => ChangeLook(ref field, value); }

    /// <summary>
    /// Shows the lock and nothing more: a locked skin can still be tapped, so that the player can
    /// look at it.
    /// </summary>
    public bool IsLocked
    {
        set => lockMark.Active = value;
    }

    /// <summary>
    /// Leaves IsPicked and IsLocked as they were, so the caller has to set both after filling the
    /// grid.
    /// </summary>
    public void Initialize(SkinType skin)
    {
        Skin = skin;
        ChangeLook(ref picture, skin.GetSkinSquaredImage());
    }

    public void ToggleChange_Select() => OnSelect.Invoke(Skin);

    protected override void StateChanged(ControlState state) => Redraw();

    protected override void Draw(SKCanvas canvas)
    {
        const float BITE = 28;
        Shape edge = Shapes.Plate(Width, Height, BITE, 4);
        if (IsPicked || State is ControlState.HOVER or ControlState.PRESSED)
            canvas.Glow(edge, Palette.EMBER.Bright, IsPicked ? 70 : 36, IsPicked);

        // The picked picture grows by 4 on all sides, from 276 to 284, which stays within the gap
        // of 14.
        canvas.Picture(picture, IsPicked ? SKRect.Create(-4, -4, Width + 8, Height + 8) : SKRect.Create(Width, Height));
        if (State == ControlState.FOCUSED)
            canvas.FocusLine(Width, Height, BITE);
        if (IsPicked)
            canvas.ChosenLine(edge);
    }
}
