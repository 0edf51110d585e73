using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Plays a card that gives its player something. A panel shows how much, and the action is applied when the panel closes.</summary>
public abstract class GainViewController<TAction> : PanelViewController<TAction> where TAction : CardAction
{
    private const float SECONDS = 2;

    protected abstract SoundClip AudioClip { get; }

    /// <summary>A localized text. Read before the action is applied.</summary>
    protected abstract string Amount { get; }

    /// <summary>A localized text with a large number.</summary>
    protected static string Say(LocKey key, int amount, string sign = "") => Localization.Say(key, Formats.Write($"<size=190%>{sign}{amount}</size>"));

    protected sealed override IEnumerator _Show()
    {
        ActionStage.Play(AudioClip);
        yield return null;
        Open(Amount);
        yield return Wait.Seconds(SECONDS);
        ExecuteAction(Game);
        yield return Close();
    }
}
