namespace EmberAndOath.Client;

/// <summary>A small card among the cards that are affected by another one. A tap shows its name.</summary>
public sealed class CardInfoCardItem : Component, IPoolObject<CardType>
{
    private const float NAME_SECONDS = 2, NAME_WIDTH = 1500;

    private readonly HandCard cardImage = new();

    public static CardInfoCardItem Build(float size)
    {
        var item = new CardInfoCardItem();
        item.cardImage.Size = size;
        item.cardImage.onClick += item.ButtonClick_Card;
        return item.cardImage.SceneObject.Add(item);
    }

    public void Initialize(CardType cardType) => cardImage.Type = cardType;

    public void ButtonClick_Card() => UIBalloonHelpViewController.Instance.ShowHint(
        Localization.Say(cardImage.Type.GetNameKey()), cardImage, TooltipSide.TOP, NAME_SECONDS, NAME_WIDTH);
}
