/*
 * Swaps the sprite when the frame changes, and shows DEFAULT for NONE and UNSUPPORTED.
 */
namespace EmberAndOath.Client;

/// <summary>Shows the frame around an avatar.</summary>
public sealed class FrameView : Component
{
    public required Image frameImage;

    private FrameType frameType = FrameType.NONE;

    public FrameType Frame
    {
        get => frameType;
        set
        {
            // The field starts as NONE, so assigning NONE first leaves the image's sprite as it
            // was.
            if (frameType == value)
                return;

            frameType = value;
            UpdateUI();
        }
    }

    public void UpdateUI() =>
        frameImage.Sprite = (frameType is FrameType.NONE or FrameType.UNSUPPORTED ? FrameType.DEFAULT : frameType).GetSprite();
}
