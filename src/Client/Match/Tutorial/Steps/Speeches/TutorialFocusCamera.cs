/*
 * Sends the camera to one territory; the step itself doesn't wait for it to arrive.
 */
namespace EmberAndOath.Client;

public sealed class TutorialFocusCamera : TutorialNode
{
    public int nationId;
    public bool immediate;

    protected override void Act() => Match.cameraController.MoveToNation(Match.Game.Map.GetNationWithId(nationId), zoom: 1, immediate);
}
