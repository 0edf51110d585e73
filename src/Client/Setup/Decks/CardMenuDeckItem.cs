/*
 * Fills a deck card from the player's CardInfo, where null means that the card is locked.
 * Initialize stores the state in fields of DeckCardItem and calls its UpdateUI, which calls
 * ShowCard back unless the slot is empty. ShowCard then chooses between the banners with progress
 * and the lock with its reason.
 */
namespace EmberAndOath.Client;

/// <summary>A card on the page of decks. It shows its level and copies, or if it is locked, how the player can get it.</summary>
public sealed class CardMenuDeckItem : DeckCardItem, IPoolObject<(CardType, CardInfo?)>
{
    /// <summary>The height of the card with its progress bar, relative to the card alone.</summary>
    public const float WITH_BAR = 1.16f;

    public readonly Ribbon upgradeBannerGo = new() { IsGain = true, Text = Localization.Say(LocKey.CARD_DECK_UPGRADE) };
    public readonly Ribbon newBannerGo = new() { Text = Localization.Say(LocKey.CARD_DECK_NEW) };
    public readonly Caption lockedLabel = new()
    {
        Format = TextStyle.SMALL.In(Palette.TEXT_QUIET).Centred.Outlined(4) with { MinSize = 30 }, Place = Place.Bottom(60, -16, 0, -16),
    };

    private readonly LockMark lockedGo = new() { Place = Place.At(Spot.TOP_LEFT, -20, -16) };

    public CardMenuDeckItem(DeckView view, float size, bool deckItem) : base(view, size, deckItem)
    {
        // Replaces the height set by the base constructor, to make room for the bar.
        Height = size * WITH_BAR;
        Place banner = Place.Top(size * 0.14f, 0, size * 0.585f, 0);
        upgradeBannerGo.Place = banner;
        newBannerGo.Place = banner;
        // As children of the card's box, the signs vanish with it when the slot is empty.
        Mark(upgradeBannerGo, newBannerGo, lockedGo, lockedLabel);

        Anim newShinyEffect = Motion.Pulse(newBannerGo.Transform);
        newShinyEffect.Add(new StepAnim(2, _ => { }));   // the pause between two pulses
        newShinyEffect.loop = true;
        newBannerGo.SceneObject.Add(new AnimController { animations = { newShinyEffect }, defaultAnim = newShinyEffect.id });
    }

    public void Initialize((CardType, CardInfo?) pair)
    {
        (CardType, CardInfo? info) = pair;
        unlocked = info is not null;
        // A locked card counts as level 1 with no copies, and a tap passes these values on.
        cardLevel = info?.level ?? 1;
        cardCount = info?.quantity ?? 0;
        UpdateUI();
    }

    public void ActiveRemoveButtom(bool active) => removeButton.Interactable = active;

    protected override void ShowCard()
    {
        CardStat? stat = CardProgressView.FindStat(CardType);
        // The costs start at index 0, so level 3 reads entry 2. If no stat is found, the
        // comparison with null is false and the costs aren't read.
        upgradeBannerGo.Active = unlocked && cardLevel < stat?.GetMaxLevel() && cardCount >= stat!.upgradeCards[cardLevel - 1];
        // Both banners have the same place, so the one for an upgrade wins.
        newBannerGo.Active = unlocked && !upgradeBannerGo.Active && PersistentData.GetBool(Variables.NEW_CARD + CardType, false);
        lockedGo.Active = lockedLabel.Active = !unlocked;
        if (unlocked)
            cardView.ShowWithLevelAndProgress(CardType, cardLevel, cardCount);
        else
            ShowLocked(stat?.requiredLeague ?? 0);
    }

    private void ShowLocked(int requiredLeague)
    {
        InformationController information = InformationController.Instance;
        cardView.ShowLocked(CardType);
        // Compares the league of the player's highest points. Leagues count from 0 but are shown
        // from 1, so league 2 reads as 3. If the league is reached, the plain locked text appears.
        lockedLabel.Text = information.GameData.GetLeagueFromPoints(information.UserInfo.statsInfo.maxPoints) < requiredLeague
            ? Localization.Say(LocKey.CARD_DECK_REQUIRES_LEAGUE, requiredLeague + 1)
            : Localization.Say(LocKey.CARD_DECK_LOCKED);
    }
}
