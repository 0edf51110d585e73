/*
 * A pooled button for one emote, which shows an icon emote by its own sprite and a text by a chat
 * symbol. A tap raises OnSelectEmote with the emote that Initialize set last.
 */
namespace EmberAndOath.Client;

public sealed class InGameChatEmoteItem : PanelButton, IPoolObject<EmoteType>
{
    public Signal<EmoteType> OnSelectEmote = new();

    private readonly Image emoteImage = new() { KeepsAspect = true, Touchable = false, Place = Place.Fill(34) };

    public InGameChatEmoteItem()
    {
        Bite = 24;
        AddChild(emoteImage);
        onClick += () => OnSelectEmote.Invoke(EmoteType);
    }

    public EmoteType EmoteType { get; private set; }

    public void Initialize(EmoteType emoteType)
    {
        EmoteType = emoteType;
        emoteImage.Sprite = emoteType.IsIcon() ? emoteType.GetSprite() : Artwork.Symbol("Chat");
    }
}
