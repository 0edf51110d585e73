/*
 * Offers one emote, either to select or, if it needs a VIP subscription that the player lacks,
 * with a button that leads to the subscription.
 */
namespace EmberAndOath.Client;

public sealed class EmotePickerItem : PickerItem<EmoteType>, IPoolObject<EmoteType>
{
    public const float EMOTE_TILE_HEIGHT = 430;

    public Signal OnBecomeVip = new();

    private readonly EmotePicture picture = new() { Place = Place.At(Spot.TOP, 0, 40, 220, 220) };
    private readonly EmberButton vipButton = new()
    {
        Kind = ButtonKind.VERDIGRIS, Symbol = "Crown", Text = Localization.Say(LocKey.SHOP_LINK_VIP), Place = Place.Bottom(104, 32, 32, 32),
    };

    public EmotePickerItem()
    {
        Children = [picture, vipButton];
        vipButton.onClick += ButtonClick_BecomeVip;
    }

    public void Initialize(EmoteType emote)
    {
        Choice = emote;
        picture.Show(emote, moves: true);
        vipButton.Active = emote.IsVip() && !InformationController.Instance.UserInfo.economyInfo.vipSubscriptionActive.Value;
        // Both buttons have the same place, so exactly one of them may be active.
        selectButton.Active = !vipButton.Active;
        selectButton.Show(Wardrobe.EMOTES.GetPrice(emote));
    }

    /// <summary>
    /// The base class also calls this for a tap on the tile itself, so the tap has to follow
    /// whichever button is visible.
    /// </summary>
    public override void ButtonClick_Select()
    {
        if (vipButton.Active)
            ButtonClick_BecomeVip();
        else
            base.ButtonClick_Select();
    }

    public void ButtonClick_BecomeVip() => OnBecomeVip.Invoke();
}
