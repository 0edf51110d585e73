/*
 * Sets a group's Interactable flag once, when the clip begins.
 */
namespace EmberAndOath.Client;

public sealed class CanvasGroupInteractableAnim : ActionAnim
{
    public Group? canvasGroup;
    public bool interactable;

    protected override void BeginAnimation() => canvasGroup?.Interactable = interactable;
}
