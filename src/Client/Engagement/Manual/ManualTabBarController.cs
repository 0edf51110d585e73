/*
 * Lets callers open a tab by name, using its enum value as index.
 */
namespace EmberAndOath.Client;

/// <summary>
/// The values index the controllers passed to AddTabs, so both orders must match.
/// </summary>
public enum ManualTab { ROUND_ORDER, INCOME, ATTACKS }

public sealed class ManualTabBarController : UITabBarController
{
    public void Open(ManualTab openTab) => Open((int)openTab);
}
