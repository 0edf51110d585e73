/*
 * Describes one chest item in a centred column, with the parts that suit its kind: a number and
 * the player's new total, a name, rarity stars or a skin's flag. Show reuses the same widgets from
 * item to item, so it has to switch the optional parts off as well as on. It leaves the figure of
 * the total alone, because ChestItemView starts the count through the public animator.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The description of an item from a chest: its title, and its number, rarity or name.</summary>
public sealed class ChestItemDetail : Widget
{
    public readonly NumericLabelAnimator total;

    private readonly Ribbon title = new() { TextSize = 100, Width = 940, Height = 200 };
    private readonly AmountLabel amountLabel = new(260) { Width = 940 };
    private readonly Caption nameLabel = new() { Format = TextStyle.Display(116).Centred.Outlined(8), Width = 940, Height = 190 };
    private readonly Caption totalCaption = new() { Format = TextStyle.Body(72).Centred.Outlined(5), Width = 940, Height = 100 };
    private readonly PictureCount totalCount = new(96) { Width = 940 };
    private readonly Image skinFlagIcon = new() { Touchable = false, KeepsAspect = true, Width = 220, Height = 220 };
    private readonly SymbolImage[] newCardRarityImages = [Star(), Star(), Star()];
    private readonly Row stars;

    public ChestItemDetail()
    {
        // The animator writes to the label inside totalCount, so hiding totalCount hides the
        // counting too.
        total = SceneObject.Add(new NumericLabelAnimator { label = totalCount.label });
        stars = new Row { Spacing = 24, Along = Align.CENTRE, Children = newCardRarityImages };
        AddChild(new Column
        {
            Place = Place.Fill(),
            Spacing = 20,
            Along = Align.CENTRE,
            Children = [title, amountLabel, nameLabel, stars, skinFlagIcon, totalCaption, totalCount],
        });
    }

    public void Show(ChestItem item)
    {
        Active = true;
        title.Text = Localization.Say(item.Title);

        // Cards, avatars, colours, skins and battle passes have an amount of 0, which hides the
        // number, the caption and the total together.
        bool hasNumber = item.Amount > 0;
        amountLabel.Active = hasNumber;
        totalCaption.Active = hasNumber;
        totalCount.Active = hasNumber;
        // The kinds with a piece are the same five that can have an amount, so the picture and the
        // number are set together.
        if (item.Piece is { } piece)
        {
            amountLabel.Amount = item.Amount;
            totalCount.Picture = piece;
        }
        totalCaption.Text = Localization.Say(item.Kind switch
        {
            ChestItemKind.COINS => LocKey.YOUR_COINS,
            ChestItemKind.DIAMONDS => LocKey.YOUR_DIAMONDS,
            _ => LocKey.CHEST_YOUR_TOTAL,
        });

        // NameOf returns an empty text for kinds without a name, which leaves the label out of the
        // column.
        nameLabel.ShowUnlessEmpty(NameOf(item));
        // Recoloured for each item, or the last item's colour would remain.
        nameLabel.Format = nameLabel.Format.In(item.Light.Light);
        skinFlagIcon.Active = item.Kind == ChestItemKind.SKIN;
        if (skinFlagIcon.Active)
            skinFlagIcon.Sprite = item.Reward.skinType.GetSkinSquaredImage();

        stars.Active = item.Kind == ChestItemKind.NEW_CARD;
        if (stars.Active)
            ShowRarity(item.Reward.newCard.GetRarity());
    }

    private static SymbolImage Star() => new() { Symbol = "Star", Size = 150 };

    /// <summary>
    /// The battle pass is named with its stored season plus one, so 4 is shown as season 5.
    /// </summary>
    private static string NameOf(ChestItem item) => item.Kind switch
    {
        ChestItemKind.NEW_CARD => Localization.Say(item.Reward.newCard.GetRarity().GetLocKey()),
        ChestItemKind.SKIN => Localization.Say(item.Reward.skinType.GetName()),
        ChestItemKind.BATTLE_PASS => Localization.Say(LocKey.SEASON_X, item.Reward.battlePassSeason + 1),
        _ => "",
    };

    private void ShowRarity(CardRarity rarity)
    {
        int count = rarity switch { CardRarity.LEGENDARY => 3, CardRarity.SPECIAL => 2, _ => 1 };
        foreach ((int index, SymbolImage star) in newCardRarityImages.Index())
        {
            // All three stars are set each time, because an earlier card may have had more. A
            // special card lights indices 0 and 1 and turns 2 off.
            star.Active = index < count;
            star.Color = rarity.GetMetal().Bright;
        }
    }
}
