using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Plays one action: shows it on the map, and applies it to the match at the right moment. If showing it fails, the action is applied all
/// the same and the controller finishes, so that the match goes on.
/// </summary>
public abstract partial class ActionViewController : Component
{
    /// <summary>Seconds for which a balloon explains why troops have turned back.</summary>
    public const float CANCELLED_TOOLTIP_TIME = 2;

    /// <summary>Null in a <see cref="MapPreview"/>.</summary>
    public GameViewController? gameViewController;

    public PlayerAction Action { get; set; } = null!;

    public bool Running { get; private set; }

    /// <summary>The action isn't possible any more and will not be applied.</summary>
    public bool Canceled { get; private set; }

    public bool ActionExecuted { get; private set; }

    public bool Finished { get; private set; }

    /// <summary>The local player could see the start of the action. By its end, fog may cover a territory that he has lost by it.</summary>
    public bool WasVisible { get; private set; }

    /// <summary>Null until the action is played or previewed.</summary>
    protected ActionStage Stage { get; private set; } = null!;

    protected Game Game => Stage.Game;

    /// <summary>The camera's zoom when it moves to a single territory.</summary>
    protected virtual float Zoom => 0.5f;

    /// <summary>Whether a place lies in the left half of the view, where a card on the right doesn't cover it.</summary>
    public static bool ThrowCardOnRightSide(Camera camera, Vector3 position) => camera.WorldToView(position).X < 0.5f;

    /// <summary>Plays the action and applies it. One that has nothing to show finishes at once.</summary>
    public void Run(RunParameters runParameters)
    {
        Running = true;
        Enter(runParameters);
        StartRoutine(PlayToTheEnd(_Animate(runParameters), runParameters.game));
    }

    /// <summary>Shows that the action fails, and doesn't apply it.</summary>
    public void RunCanceled(RunParameters runParameters)
    {
        Running = true;
        Canceled = true;
        Enter(runParameters);
        StartRoutine(PlayToTheEnd(_AnimateCanceled(runParameters), runParameters.game));
    }

    /// <summary>Shows the planned action on the map. Called again when the action was changed.</summary>
    public virtual void Preview(RunParameters runParameters) { }

    /// <summary>Whether a player can see the action. Null stands for the player whose view is shown.</summary>
    public virtual bool IsVisible(Game game, Player? playerPov) => true;

    protected abstract IEnumerator _Animate(RunParameters runParameters);

    protected virtual IEnumerator _AnimateCanceled(RunParameters runParameters)
    {
        yield break;
    }

    protected void Enter(RunParameters runParameters)
    {
        Stage ??= SceneObject.Add(new ActionStage { Parameters = runParameters });
        Stage.Parameters = runParameters;
    }

    protected void ExecuteAction(Game game)
    {
        ActionExecuted = true;
        Action.Execute(game);
    }

    protected static bool ShouldMoveCamera(RunParameters runParameters) =>
        runParameters.allowCameraMovement && SettingsController.ActionAutofocus;

    /// <summary>Moves the camera to the territories and waits for it, if <see cref="ShouldMoveCamera"/> allows that.</summary>
    protected IEnumerator _MoveCamera(RunParameters runParameters, params Nation[] nations)
    {
        if (nations.Length == 0 || !ShouldMoveCamera(runParameters))
            yield break;

        CameraController camera = runParameters.cameraController;
        if (nations.Length == 1)
            camera.MoveToNation(nations[0], Zoom, immediate: false);
        else
            camera.MoveToNations(nations);
        yield return Wait.While(() => camera.IsMoving);
    }

    // If the steps throw, they are disposed and so is this routine. Its finally block then completes the action.
    private IEnumerator PlayToTheEnd(IEnumerator steps, Game game)
    {
        try
        {
            WasVisible = game.GetLocalPlayer() is { } viewer && IsVisible(game, viewer);
            yield return steps;
        }
        finally
        {
            // Inactive means that the match is being left.
            if (SceneObject.ActiveInHierarchy)
            {
                Finished = true;
                if (!Canceled && !ActionExecuted)
                    ExecuteAction(game);
            }
        }
    }
}
