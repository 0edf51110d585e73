using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The pop-ups that other areas bring to a player's arrival, in the order in which they come.</summary>
public enum MenuPopUp
{
    INVITE_REWARD, MATCH_RESULT,

    // Each of these comes again as long as it is due.
    REWARD, CHEST_REWARD, DOUBLE_CARD_REWARD, SEASON_REWARDS, EVENT_REWARDS,

    // Promotions: one of them at most for each arrival.
    STARTER_BUNDLE, BASIC_BUNDLE, STARTER_BUNDLE_2, UNLOCK_CARD_BUNDLE, OFFER, SURVEY, REWARDED_AD, DAILY_REWARDS,
}

/// <summary>Knows of each pop-up when it is due and how it is shown. The flows of menu and home page decide when it is asked.</summary>
public sealed class MenuPopUps
{
    private readonly Dictionary<MenuPopUp, Entry> entries = [];
    private readonly Dictionary<MenuPopUp, UIViewController?> shown = [];

    /// <param name="show">Gets the screen to open over. Without it the pop-up is just presented.</param>
    /// <param name="isPutOff">The player gave up on it: the flow passes it over, though it is due.</param>
    public void Add<T>(MenuPopUp turn, Func<T, bool> isDue, Action<T, UIViewController>? show = null, Func<T, bool>? isPutOff = null)
        where T : UIModalViewController, new()
    {
        show ??= (popUp, parent) => parent.PresentOverAll(popUp);
        entries[turn] = new Entry(() => isDue(Screens.Get<T>()), Show, () => isPutOff?.Invoke(Screens.Get<T>()) == true);

        UIViewController Show(UIViewController parent)
        {
            show(Screens.Get<T>(), parent);
            return Screens.Get<T>();
        }
    }

    /// <summary>For a turn at which one of several pop-ups comes, or none: <paramref name="show"/> returns which.</summary>
    public void Add(MenuPopUp turn, Func<bool> isDue, Func<UIViewController, UIViewController?> show) =>
        entries[turn] = new Entry(isDue, show, () => false);

    public bool IsDue(MenuPopUp turn) => entries.GetValueOrDefault(turn)?.IsDue() == true;

    public bool IsOpen(MenuPopUp turn) => shown.GetValueOrDefault(turn)?.IsOpen() == true;

    /// <summary>Shows it at once, and returns what waits until it is closed.</summary>
    public IWait Show(MenuPopUp turn, UIViewController parent)
    {
        shown[turn] = entries.GetValueOrDefault(turn)?.Show(parent);
        return Wait.While(() => IsOpen(turn));
    }

    public IEnumerator ShowIfDue(MenuPopUp turn, UIViewController parent)
    {
        if (IsDue(turn))
            yield return Show(turn, parent);
    }

    public IEnumerator ShowWhileDue(MenuPopUp turn, UIViewController parent)
    {
        while (IsDue(turn) && !entries[turn].IsPutOff())
        {
            IWait closed = Show(turn, parent);
            if (closed.IsDone)
                yield break;   // it didn't open, and would stay due for ever
            yield return closed;
        }
    }

    private sealed record Entry(Func<bool> IsDue, Func<UIViewController, UIViewController?> Show, Func<bool> IsPutOff);
}
