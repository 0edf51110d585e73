/*
 * Shows a skin's name, flag picture and troops; subclasses choose the width, the tone and the
 * arrangement of the troops. The skin is derived from virtualItemType, which Show sets before
 * UpdateUI calls ShowLook.
 */
namespace EmberAndOath.Client;

public abstract class SkinTile : CosmeticTile
{
    private readonly TroopGroup troops;
    private readonly Image flagIcon = new() { Touchable = false, Place = Place.At(Spot.TOP_LEFT, 52, 52, 112, 112) };

    protected SkinTile(float width, StageTone tone, TroopGroup troops) : base(width, tone)
    {
        this.troops = troops;
        Put(new Showcase(troops, 900), Place.Fill(24, 170, 24, FOOT - 20));
        AddChild(flagIcon);
        titleLabel.Format = TextStyle.Display(60).Outlined(5) with { Wrap = true };
        titleLabel.Place = Place.Top(150, 184, 32, 32);
    }

    public SkinType Skin => virtualItemType.GetSkinType();

    protected override bool IsInWardrobe(EconomyInfo owned) => owned.ownedSkins.Contains(Skin);

    protected override void ShowLook()
    {
        titleLabel.Text = Localization.Say(Skin.GetName());
        flagIcon.Sprite = Skin.GetSkinSquaredImage();
        // The pictures may still be loading when this returns; the group hides its troops until
        // they are there.
        troops.Show(Skin);
    }
}
