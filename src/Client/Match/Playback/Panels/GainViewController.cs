using System.Collections;

namespace EmberAndOath.Client;

/// <summary>A card that gives its own player something. The panel says how much, and he has it when the panel leaves.</summary>
public abstract class GainViewController<TAction> : PanelViewController<TAction> where TAction : CardAction
{
    private const float SECONDS = 2;

    protected abstract SoundClip AudioClip { get; }

    /// <summary>Ready to be read. Asked for before the action is applied.</summary>
    protected abstract string Amount { get; }

    /// <summary>A text whose number is what one sees first.</summary>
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
