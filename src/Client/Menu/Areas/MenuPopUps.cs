using System.Collections;

namespace EmberAndOath.Client;

/// <summary>The pop-ups of other areas that can appear when a player comes to the menu, in their order.</summary>
public enum MenuPopUp
{
    INVITE_REWARD, MATCH_RESULT,

    // Each of these is shown repeatedly while it is due.
    REWARD, CHEST_REWARD, DOUBLE_CARD_REWARD, SEASON_REWARDS, EVENT_REWARDS,

    // Promotions. At most one of them is shown at a time.
    STARTER_BUNDLE, BASIC_BUNDLE, STARTER_BUNDLE_2, UNLOCK_CARD_BUNDLE, OFFER, SURVEY, REWARDED_AD, DAILY_REWARDS,
}

/// <summary>Stores when each pop-up is due and how it is shown. <see cref="MenuStartFlow"/> and <see cref="HomeFlow"/> show them.</summary>
public sealed class MenuPopUps
{
    private readonly Dictionary<MenuPopUp, Entry> entries = [];
    private readonly Dictionary<MenuPopUp, UIViewController?> shown = [];

    /// <param name="show">Opens the pop-up over the given screen. By default, it is presented without any data.</param>
    /// <param name="isPutOff">Whether the player has postponed it after an error. It isn't shown repeatedly then, although it is due.</param>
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

    public bool IsDue(MenuPopUp turn) => entries.GetValueOrDefault(turn)?.IsDue() == true;

    public bool IsOpen(MenuPopUp turn) => shown.GetValueOrDefault(turn)?.IsOpen() == true;

    /// <summary>Shows the pop-up, whether it is due or not. The returned wait ends when it is closed.</summary>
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
                yield break;   // it didn't open, so it would stay due for ever
            yield return closed;
        }
    }

    private sealed record Entry(Func<bool> IsDue, Func<UIViewController, UIViewController> Show, Func<bool> IsPutOff);
}
