namespace EmberAndOath.Client;

/// <summary>A small map that shows troops with a skin in action. Its object has the tag <see cref="Constants.MAP_PREVIEW"/>.</summary>
public interface ISkinPreview
{
    Camera Camera { get; }

    void PreviewSkin(SkinType skinType, string? skinTypeVariant, bool loop);

    void Stop();
}
