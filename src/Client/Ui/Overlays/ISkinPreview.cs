namespace EmberAndOath.Client;

/// <summary>A small map on which a skin can be seen at work. Its object has the tag <see cref="Constants.MAP_PREVIEW"/>.</summary>
public interface ISkinPreview
{
    Camera Camera { get; }

    void PreviewSkin(SkinType skinType, string? skinTypeVariant, bool loop);

    void Stop();
}
