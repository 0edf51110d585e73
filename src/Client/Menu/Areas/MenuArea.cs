namespace EmberAndOath.Client;

/// <summary>
/// What one area of the game brings to the menu: its page, its pop-ups, the screens behind buttons. Every class that derives
/// from this is found and joins each new menu, so there is no list of them.
/// </summary>
public abstract class MenuArea
{
    private static readonly Lazy<Type[]> KINDS = new(() =>
        [.. typeof(MenuArea).Assembly.GetTypes().Where(type => type.BaseType == typeof(MenuArea)).OrderBy(type => type.Name)]);

    /// <summary>Called once, before the menu is shown. The player's records are there.</summary>
    public abstract void Join(MenuViewController menu);

    /// <summary>Looks through all types of the program, which takes a while.</summary>
    internal static void FindKinds() => _ = KINDS.Value;

    internal static IEnumerable<MenuArea> All() => KINDS.Value.Select(kind => (MenuArea)Activator.CreateInstance(kind)!);
}
