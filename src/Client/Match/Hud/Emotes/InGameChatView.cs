/*
 * Holds the widgets that the layout creates for the chat panel. ShowEmotes fills the pool and then
 * fits the grid to the number of emotes, and ShowMuted gives both sound switches the same look for
 * on and off.
 */
namespace EmberAndOath.Client;

public sealed class InGameChatView : View
{
    public Dim closeArea = null!;
    public RoundButton closeButton = null!;
    public Grid emoteContainer = null!;
    public ObjectPool<InGameChatEmoteItem, EmoteType> emotePool = null!;
    public EmberButton[] phraseButtons = [];
    public EmberButton muteButton = null!, muteSpectatorsButton = null!, muteVoiceButtonGo = null!;

    public Row switches = null!;

    public void ShowEmotes(List<EmoteType> deck)
    {
        emotePool.Set(deck);
        InGameChatLayout.FitEmotes(emoteContainer, deck.Count);
    }

    public static void ShowMuted(EmberButton button, bool isMuted) =>
        (button.Symbol, button.Kind) = isMuted ? ("SoundOff", ButtonKind.WAX) : ("Sound", ButtonKind.IRON);
}
