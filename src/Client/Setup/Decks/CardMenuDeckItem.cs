namespace EmberAndOath.Client;

/// <summary>A card on the page of decks. A tap shows its details; the button on its corner takes it out or puts it in.</summary>
public sealed class CardMenuDeckItem : Widget, IPoolObject<(CardType, CardInfo?)>
{
    /// <summary>Its height, in heights of the card.</summary>
    public const float WITH_BAR = 1.16f;

    public readonly Ribbon upgradeBannerGo = new() { IsGain = true, Text = Localization.Say(LocKey.CARD_DECK_UPGRADE) };
    public readonly Ribbon newBannerGo = new() { Text = Localization.Say(LocKey.CARD_DECK_NEW) };
    public readonly RoundButton removeButton = Corner("Minus");
    public readonly Caption lockedLabel = new() { Format = TextStyle.SMALL.In(Palette.TEXT_QUIET).Centred.Outlined(4) with { MinSize = 30 } };

    private readonly CardView cardView = new() { Place = Place.At(Spot.TOP) };
    private readonly CardSlot emptyGo = new() { Place = Place.At(Spot.TOP), Touchable = false };
    private readonly LockMark lockedGo = new() { Place = Place.At(Spot.TOP_LEFT, -20, -16) };
    private readonly Box hasCardGo;
    private readonly AnimController animController;
    private readonly DeckView view;
    private readonly bool deckItem;
    private bool unlocked;
    private int cardLevel, cardCount;

    public CardMenuDeckItem(DeckView view, float size, bool deckItem)
    {
        (this.view, this.deckItem) = (view, deckItem);
        cardView.Size = emptyGo.Size = size;
        (Width, Height) = (cardView.Width, size * WITH_BAR);
        upgradeBannerGo.Place = newBannerGo.Place = Place.Top(size * 0.14f, 0, size * 0.585f, 0);
        lockedLabel.Place = Place.Bottom(60, -36, 0, -36);
        AddChild(emptyGo);
        AddChild(hasCardGo = new Box
        {
            Place = Place.Fill(),
            Children = [cardView, upgradeBannerGo, newBannerGo, lockedGo, lockedLabel, AddButton, removeButton],
        });
        animController = SceneObject.Add(Motion.PutDown(SceneObject.Add(new Group()), hasCardGo.Transform));

        Anim shine = Motion.Pulse(newBannerGo.Transform);
        shine.Add(new StepAnim(2, _ => { }));
        shine.loop = true;
        newBannerGo.SceneObject.Add(new AnimController { animations = { shine }, defaultAnim = shine.id });

        cardView.onClick += ButtonClick_View;
        AddButton.onClick += ButtonClick_Add;
        removeButton.onClick += ButtonClick_Remove;
    }

    public CardType CardType { get; private set; }

    public Button InfoButton => cardView;

    public Button AddButton { get; } = Corner("Plus");

    public void Initialize((CardType, CardInfo?) pair)
    {
        (CardType, CardInfo? info) = pair;
        (unlocked, cardLevel, cardCount) = (info is not null, info?.level ?? 1, info?.quantity ?? 0);
        UpdateUI();
    }

    public void UpdateUI()
    {
        animController.PlayAnimationImmediate(AnimConstants.OpenKey);
        (emptyGo.Active, hasCardGo.Active) = (CardType == CardType.NONE, CardType != CardType.NONE);
        if (CardType == CardType.NONE)
            return;

        CardStat? stat = CardProgressView.FindStat(CardType);
        (AddButton.Active, removeButton.Active) = (unlocked && !deckItem, deckItem);
        upgradeBannerGo.Active = unlocked && cardLevel < stat?.GetMaxLevel() && cardCount >= stat!.upgradeCards[cardLevel - 1];
        newBannerGo.Active = unlocked && !upgradeBannerGo.Active && PersistentData.GetBool(Variables.NEW_CARD + CardType, false);
        lockedGo.Active = lockedLabel.Active = !unlocked;
        if (unlocked)
            cardView.ShowWithLevelAndProgress(CardType, cardLevel, cardCount);
        else
            ShowLocked(stat?.requiredLeague ?? 0);
    }

    public void ActiveRemoveButtom(bool active) => removeButton.Interactable = active;

    public void FadeOut(Action onFinish) => animController.Play(AnimConstants.CloseKey, onFinish);

    public void ButtonClick_View() => view.OnViewCard.Invoke(CardType, unlocked, cardLevel, cardCount);

    public void ButtonClick_Add() => view.OnAddCard.Invoke(CardType);

    public void ButtonClick_Remove() => view.OnRemoveCard.Invoke(CardType);

    private static RoundButton Corner(string symbol) => new() { Symbol = symbol, Radius = 50, Place = Place.At(Spot.TOP_RIGHT, -26, -22) };

    private void ShowLocked(int requiredLeague)
    {
        InformationController information = InformationController.Instance;
        cardView.ShowLocked(CardType);
        lockedLabel.Text = information.GameData.GetLeagueFromPoints(information.UserInfo.statsInfo.maxPoints) < requiredLeague
            ? Localization.Say(LocKey.CARD_DECK_REQUIRES_LEAGUE, requiredLeague + 1)
            : Localization.Say(LocKey.CARD_DECK_LOCKED);
    }
}
