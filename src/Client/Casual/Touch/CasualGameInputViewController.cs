/*
 * Turns raw touches and the mouse into down, drag, click and up calls for the registered handlers.
 * At each update, a finger released last time is forgotten, new input goes through Track into the
 * two TouchData slots, and Dispatch then reports the state of the first slot. Dispatch looks up
 * the place under the finger and passes it on in one shared CasualInputData. A finger that goes
 * down over the interface gets no slot, so its later moves are ignored too.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Follows the first finger on the map of the casual game, and tells its handlers which territory is under it.</summary>
public sealed class CasualGameInputViewController : Component
{
    /// <summary>The radius around a territory's centre in which a finger touches its chip, in units of the map.</summary>
    public const float CENTER_RADIUS = 55;

    public required CasualCameraController cameraController;
    public required int territoryLayer;

    private readonly TouchData touch = new(), secondaryTouch = new();
    private readonly List<ICasualInputHandler> inputHandlers = [];
    /// <summary>
    /// Filled anew at each dispatch and given to all handlers, so a handler that needs a value
    /// later must copy it.
    /// </summary>
    private readonly CasualInputData inputData = new();
    private readonly MouseFinger mouse = new();

    public void AddInputHandler(ICasualInputHandler handler) => inputHandlers.Add(handler);

    public void RemoveInputHandler(ICasualInputHandler handler) => inputHandlers.Remove(handler);

    /// <summary>Also returns a position on the sea, so that an arrow can follow the finger there.</summary>
    public (Vector3 Position, CasualTerritory? Territory) GetHitInfo(Vector2 screenPosition)
    {
        Camera camera = cameraController.Camera;
        // The mask has one bit per layer: layer 3 gives 8, so the pick considers that layer alone.
        MeshCollider? hit = camera.Pick(screenPosition, 1u << territoryLayer);
        return (camera.ScreenToPlane(screenPosition), hit?.SceneObject.GetInParents<CasualTerritory>());
    }

    public static bool IsTouchOverUI(long touchId) => Pointers.IsOverInterface(touchId);

    protected override void Update()
    {
        // Must come before the new input is read: a released slot lasts until here, and only an
        // empty one can take the next finger.
        touch.ForgetIfReleased();
        secondaryTouch.ForgetIfReleased();
        Input input = Pointers.Input;
        for (int i = 0; i < input.Touches.Count; i++)
            Track(input.Touches[i]);
        if (mouse.Read(input) is { } finger)
            Track(finger);

        // A finger that is held still sends nothing.
        if (touch.state is TouchState.DOWN or TouchState.RELEASED || touch.state == TouchState.HELD && touch.HasMoved)
            Dispatch();
    }

    private void Track(Touch finger)
    {
        // A finger that neither slot holds, such as one that began on a button, is dropped here.
        if (finger.Phase != TouchPhase.BEGAN)
            (touch.Holds(finger) ? touch : secondaryTouch.Holds(finger) ? secondaryTouch : null)?.Follow(finger);
        else if (!IsTouchOverUI(finger.Id))
            (touch.state == TouchState.NONE ? touch : touch.IsAtItsStart ? secondaryTouch : null)?.Begin(finger);
    }

    private void Dispatch()
    {
        (inputData.position, inputData.territory) = GetHitInfo(touch.position);
        // Compares squares to avoid a root: a finger 33 and 44 units off is exactly 55 away, and
        // 3025 < 3025 is false, so the edge is outside.
        inputData.territoryCenter = inputData.territory is { } territory
            && Vector3.DistanceSquared(inputData.position, territory.GetCenterPosition()) < CENTER_RADIUS * CENTER_RADIUS;
        switch (touch.state)
        {
            case TouchState.DOWN:
                // Kept until the next finger goes down, so that the release can be compared with
                // it.
                inputData.startTerritory = inputData.territory;
                Send(static (handler, data) => handler.OnPointerDown(data));
                break;
            case TouchState.HELD:
                Send(static (handler, data) => handler.OnPointerDrag(data));
                break;
            case TouchState.RELEASED:
                // A finger that strayed and came back still clicks; one that began and ended on
                // the sea doesn't, as both are null. The click comes before the up.
                if (inputData.territory is not null && inputData.territory == inputData.startTerritory)
                    Send(static (handler, data) => handler.OnPointerClick(data));
                Send(static (handler, data) => handler.OnPointerUp(data));
                break;
        }
    }

    private void Send(Action<ICasualInputHandler, CasualInputData> tell)
    {
        // A handler must not add or remove handlers during its call, because changing the list
        // breaks this loop with an exception.
        foreach (ICasualInputHandler handler in inputHandlers)
            tell(handler, inputData);
    }

    /// <summary>A finger that was put down on the map.</summary>
    private sealed class TouchData
    {
        public long id;
        public TouchState state;
        public Vector2 position, prevPosition, startPosition;

        public bool HasMoved => !Space.IsSame(position, prevPosition);

        public bool IsAtItsStart => Space.IsSame(position, startPosition);

        // Checks the state too, because ids are used again: another finger with this id may have been put down on a button.
        public bool Holds(Touch finger) => state is TouchState.DOWN or TouchState.HELD && id == finger.Id;

        public void Begin(Touch finger)
        {
            id = finger.Id;
            state = TouchState.DOWN;
            position = finger.Position;
            prevPosition = position;
            startPosition = position;
        }

        public void Follow(Touch finger)
        {
            state = finger.IsOver ? TouchState.RELEASED : TouchState.HELD;
            // Must be saved before the new position is stored, or HasMoved would always be false.
            prevPosition = position;
            position = finger.Position;
        }

        public void ForgetIfReleased()
        {
            if (state == TouchState.RELEASED)
                state = TouchState.NONE;
        }
    }
}
