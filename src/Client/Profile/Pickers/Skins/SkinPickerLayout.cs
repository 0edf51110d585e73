/*
 * Builds the skin picker's modal, with the grid of skins on the left, the stage with the troops at
 * the top right and the battle demo below it. Building it also fills the fields of the view, which
 * has to happen before the view can show a skin.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

public static class SkinPickerLayout
{
    /// <summary>
    /// Five columns of 276 + 14 take 1450, plus the scroll bar. The demo starts at 860 + 40 = 900
    /// from the top.
    /// </summary>
    private const float GRID_WIDTH = 5 * (SkinPickerItem.SIZE + SkinPickerItem.GAP) + ScrollList.BAR_WIDTH, STAGE_HEIGHT = 860, GAP = 40;

    /// <summary>
    /// The select button and the battle pass label share the bottom right corner, and ShowTerms
    /// makes only one of them active.
    /// </summary>
    public static LargeModal Build(SkinPickerView view) => new(view)
    {
        Title = Localization.Say(LocKey.SKIN),
        Content =
        [
            view.skins = new(ScrollList.Tiles(SkinPickerItem.SIZE, SkinPickerItem.SIZE, SkinPickerItem.GAP)) { Place = Place.Left(GRID_WIDTH) },
            BuildStage(view),
            view.mapPreview = new SkinDemo
            {
                Place = Place.Fill(GRID_WIDTH + GAP, STAGE_HEIGHT + GAP, 0, 0),
                Children =
                [
                    view.selectButton = new ChooseButton { FreeKind = ButtonKind.EMBER, Place = Place.At(Spot.BOTTOM_RIGHT, 56, 56, 620, 168) },
                    view.battlePassLabel = new Ribbon
                    {
                        Text = Localization.Say(LocKey.AVAILABLE_IN_BATTLE_PASS), Place = Place.At(Spot.BOTTOM_RIGHT, 56, 64, 860, 130),
                    },
                ],
            },
        ],
    };

    /// <summary>
    /// Both parades stand in the middle of the stage, and ShowSkin activates one at a time.
    /// </summary>
    private static Stage BuildStage(SkinPickerView view) => new()
    {
        Tone = StageTone.WAX, Place = Place.Top(STAGE_HEIGHT, GRID_WIDTH + GAP),
        Children =
        [
            view.groupContent = new SkinParade((1, 420), (2, 500), (3, 580), (4, 720)) { Place = Place.Bottom(720, 0, 40) },
            view.singleContent = new SkinParade((3, 480)) { Place = Place.Bottom(480, 0, 170) },
            view.nameLabel = new Caption { Format = TextStyle.Display(140).Outlined(9), Place = Place.Top(190, 90, 40, 90) },
            view.variantSelector = new Selector { Place = Place.At(Spot.BOTTOM, 0, 50, 1000, 112) },
        ],
    };
}
