namespace EmberAndOath.Art;

public static class Skins
{
    public static readonly Skin[] All =
    [
        new("DEFAULT", ["brodie-helmet", "jeep", "great-war-tank", "battle-tank"]),
    ];
}
