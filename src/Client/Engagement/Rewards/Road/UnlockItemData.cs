namespace EmberAndOath.Client;

/// <summary>Something that a league unlocks: a card, a map, or a feature with its own picture and name.</summary>
public sealed class UnlockItemData
{
    public CardType cardType;
    public MapType mapType;
    public Sprite? featureSprite;
    public string featureText = "";
}
