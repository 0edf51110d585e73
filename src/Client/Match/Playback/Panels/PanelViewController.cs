using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Plays a card that has no target territory. A <see cref="CardPanel"/> shows it to all players, even with fog.</summary>
public abstract class PanelViewController<TAction> : CardActionViewController<TAction> where TAction : CardAction
{
    private CardPanel? panel;

    /// <param name="text">A localized text.</param>
    /// <param name="picture">By default the picture of the card.</param>
    protected void Open(string text, Player? victim = null, Widget? picture = null)
    {
        panel = new CardPanel { Card = Card.Type, Actor = Actor, Victim = victim, Text = text, Picture = picture };
        Stage.Leave(panel, default);
    }

    /// <returns>Waits until the panel has closed.</returns>
    protected IWait Close()
    {
        panel!.Close();
        return Wait.While(() => panel.IsPlaying);
    }

    protected override void OnDestroy()
    {
        if (panel != null)
            panel.Close();
    }

    /// <summary>Shows a warning shortly after the card was planned, if it is still due then.</summary>
    protected IEnumerator _Warn(LocKey warning, Func<bool> isDue)
    {
        const float DELAY = 1, SECONDS = 3;
        yield return Wait.Seconds(DELAY);
        if (isDue())
            gameViewController?.gameToastViewController.Show(warning, SECONDS);
    }
}
