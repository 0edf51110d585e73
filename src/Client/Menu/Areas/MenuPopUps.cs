using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The pop-ups of other areas that can appear when a player comes to the menu, in their order.</summary>
public enum MenuPopUp
{
    INVITE_REWARD, MATCH_RESULT,

    // Each of these is shown repeatedly while it is due.
    REWARD, CHEST_REWARD, DOUBLE_CARD_REWARD, SEASON_REWARDS, EVENT_REWARDS,

    // Promotions. HomeFlow shows at most one of them, the first that is due.
    STARTER_BUNDLE, BASIC_BUNDLE, STARTER_BUNDLE_2, UNLOCK_CARD_BUNDLE, OFFER, SURVEY, REWARDED_AD, DAILY_REWARDS,
}

/// <summary>Stores when each pop-up is due and how it is shown. <see cref="MenuStartFlow"/> and <see cref="HomeFlow"/> show them.</summary>
public sealed class MenuPopUps
{
    private readonly Dictionary<MenuPopUp, Entry> entries = [];
    private readonly Dictionary<MenuPopUp, UIViewController?> shown = [];

    /// <param name="show">Opens the pop-up over the given screen. By default, it is presented without any data.</param>
    /// <param name="isPutOff">Whether the player has cancelled it after an error. ShowWhileDue then skips it, although it is due.</param>
    public void Add<T>(MenuPopUp popUp, Func<T, bool> isDue, Action<T, UIViewController>? show = null, Func<T, bool>? isPutOff = null)
        where T : UIModalViewController, new()
    {
        show ??= (screen, parent) => parent.PresentOverAll(screen);
        entries[popUp] = new Entry(() => isDue(Screens.Get<T>()), Show, () => isPutOff?.Invoke(Screens.Get<T>()) == true);

        UIViewController Show(UIViewController parent)
        {
            show(Screens.Get<T>(), parent);
            return Screens.Get<T>();
        }
    }

    public bool IsDue(MenuPopUp popUp) => entries.GetValueOrDefault(popUp)?.IsDue() == true;

    public bool IsOpen(MenuPopUp popUp) => shown.GetValueOrDefault(popUp)?.IsOpen() == true;

    /// <summary>
    /// Shows the pop-up, whether it is due or not. The returned wait ends when it is closed and, if the connection was lost meanwhile, when the
    /// next one can rely on the player's record again.
    /// </summary>
    public IWait Show(MenuPopUp popUp, UIViewController parent)
    {
        shown[popUp] = entries.GetValueOrDefault(popUp)?.Show(parent);
        return Wait.While(() => IsOpen(popUp) || RecordFetcher.Instance.IsBehind);
    }

    public IEnumerator ShowIfDue(MenuPopUp popUp, UIViewController parent)
    {
        if (IsDue(popUp))
            yield return Show(popUp, parent);
    }

    public IEnumerator ShowWhileDue(MenuPopUp popUp, UIViewController parent)
    {
        while (IsDue(popUp) && !entries[popUp].IsPutOff())
        {
            IWait closed = Show(popUp, parent);
            if (closed.IsDone)
                yield break;   // it didn't open, so it would stay due for ever
            yield return closed;
        }
    }

    private sealed record Entry(Func<bool> IsDue, Func<UIViewController, UIViewController> Show, Func<bool> IsPutOff);
}
