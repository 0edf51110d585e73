namespace EmberAndOath.Client;

/// <summary>One thing that a league opens: a card, else a map, else something with a picture and a name of its own.</summary>
public sealed class UnlockItemData
{
    public CardType cardType;
    public MapType mapType;
    public Sprite? featureSprite;
    public string featureText = "";
}
