namespace EmberAndOath.Client;

/// <summary>
/// Adds the page, the pop-ups and the screens of one area of the game to the menu. All derived classes are found by reflection, so they
/// don't have to be registered.
/// </summary>
public abstract class MenuArea
{
    private static readonly Lazy<Type[]> KINDS = new(() =>
        [.. typeof(MenuArea).Assembly.GetTypes().Where(type => type.BaseType == typeof(MenuArea)).OrderBy(type => type.Name)]);

    /// <summary>Called once for each menu, before it is shown. The player's records are available.</summary>
    public abstract void Join(MenuViewController menu);

    /// <summary>Finds the derived classes in advance, since searching all types of the program takes a while.</summary>
    internal static void FindKinds() => _ = KINDS.Value;

    internal static IEnumerable<MenuArea> All() => KINDS.Value.Select(kind => (MenuArea)Activator.CreateInstance(kind)!);
}
