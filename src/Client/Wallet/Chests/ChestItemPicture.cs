/*
 * Shows an item through one of four widgets: a card, an avatar, a colour, or a general prize
 * picture for the remaining kinds. Show makes just one of them active and then fills it, so
 * nothing of the previous item stays visible.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>A large picture of any item from a chest.</summary>
public sealed class ChestItemPicture : Widget
{
    private readonly PrizePicture prize = new();
    private readonly CardView newCardView = new() { Size = 1200, Touchable = false };
    private readonly AvatarHexagon avatarView = new() { Size = 760 };
    private readonly ColorHexagon colorView = new() { Size = 700 };

    public ChestItemPicture()
    {
        // All four share the same centre and would overlap if more than one were active.
        foreach (Widget kind in (Widget[])[prize, newCardView, avatarView, colorView])
            AddChild(kind).Place = Place.At(Spot.CENTRE);
    }

    public void Show(ChestItem item, UserInfo user)
    {
        RewardInfo reward = item.Reward;
        Active = true;
        newCardView.Active = item.Kind == ChestItemKind.NEW_CARD;
        avatarView.Active = item.Kind == ChestItemKind.AVATAR;
        colorView.Active = item.Kind == ChestItemKind.COLOR;
        // The fallback, so a kind added without a widget of its own lands in ShowPrize.
        prize.Active = !newCardView.Active && !avatarView.Active && !colorView.Active;

        if (newCardView.Active)
        {
            newCardView.ShowNameOnly(reward.newCard);
        }
        else if (avatarView.Active)
        {
            avatarView.Avatar = reward.avatarType;
            // An avatar is shown in the colour that the player has now, which is what the user is
            // needed for.
            avatarView.PlayerColor = user.accountInfo.colorType.Value;
        }
        else if (colorView.Active)
        {
            colorView.PlayerColor = reward.colorType;
        }
        else
        {
            ShowPrize(item);
        }
    }

    private void ShowPrize(ChestItem item)
    {
        prize.Size = item.Kind == ChestItemKind.SKIN ? 1150 : 900;   // the picture of the troops is wide and low, so it needs a larger square
        // Kinds with a sprite here fall through to PrizeKind.PICTURE below, while currencies get
        // null and a PrizeKind of their own. A new kind needs an entry in one of the two switches
        // to have a picture.
        prize.Sprite = item.Kind switch
        {
            ChestItemKind.TROPHIES => RewardPictures.Trophy(),
            ChestItemKind.SKIN => item.Reward.skinType.GetPreview(),
            ChestItemKind.BATTLE_PASS => Artwork.Picture("Icon_Ticket"),
            _ => null,
        };
        prize.Kind = item.Kind switch
        {
            ChestItemKind.COINS => PrizeKind.COINS,
            ChestItemKind.DIAMONDS => PrizeKind.DIAMONDS,
            ChestItemKind.TOKENS => PrizeKind.TOKENS,
            ChestItemKind.TOKEN_DOUBLERS => PrizeKind.TOKEN_DOUBLER,
            _ => PrizeKind.PICTURE,
        };
    }
}
