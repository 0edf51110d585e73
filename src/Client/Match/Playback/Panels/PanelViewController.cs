using System.Collections;

namespace EmberAndOath.Client;

/// <summary>A card that concerns no territory. A panel tells everybody of it, whatever the fog.</summary>
public abstract class PanelViewController<TAction> : CardActionViewController<TAction> where TAction : CardAction
{
    private CardPanel? panel;

    /// <param name="text">Ready to be read.</param>
    /// <param name="picture">None: that of the card.</param>
    protected void Open(string text, Player? victim = null, Widget? picture = null)
    {
        panel = new CardPanel { Card = Card.Type, Actor = Actor, Victim = victim, Text = text, Picture = picture };
        Stage.Leave(panel, default);
    }

    /// <summary>Lets the panel leave; what it returns waits until it has.</summary>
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

    /// <summary>A second after the card was planned, if there is still reason to.</summary>
    protected IEnumerator _Warn(LocKey warning, Func<bool> isDue)
    {
        const float DELAY = 1, SECONDS = 3;
        yield return Wait.Seconds(DELAY);
        if (isDue())
            gameViewController?.gameToastViewController.Show(warning, SECONDS);
    }
}
