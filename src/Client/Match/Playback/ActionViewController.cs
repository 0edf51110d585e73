using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Plays one action: shows it on the map and applies it to the match once, on the way. Whatever goes wrong with the
/// showing, the action is applied and the player finishes, so that the match always goes on.
/// </summary>
public abstract partial class ActionViewController : Component
{
    /// <summary>How long a balloon explains why troops turned back.</summary>
    public const float CANCELLED_TOOLTIP_TIME = 2;

    /// <summary>None on the small map that only shows what a card does.</summary>
    public GameViewController? gameViewController;

    public PlayerAction Action { get; set; } = null!;

    public bool Running { get; private set; }

    /// <summary>The action isn't possible any more and will not be applied.</summary>
    public bool Canceled { get; private set; }

    public bool ActionExecuted { get; private set; }

    public bool Finished { get; private set; }

    /// <summary>The local player could see it begin. By the end the fog may lie over what it took from him.</summary>
    public bool WasVisible { get; private set; }

    /// <summary>There from the moment at which it runs.</summary>
    protected ActionStage Stage { get; private set; } = null!;

    protected Game Game => Stage.Game;

    /// <summary>How near the camera comes when it goes to one territory.</summary>
    protected virtual float Zoom => 0.5f;

    /// <summary>Whether a place lies in the left half of the view, so that a card on the right doesn't cover it.</summary>
    public static bool ThrowCardOnRightSide(Camera camera, Vector3 position) => camera.WorldToView(position).X < 0.5f;

    /// <summary>Plays the action and applies it. One that has nothing to show finishes at once.</summary>
    public void Run(RunParameters runParameters)
    {
        Running = true;
        Enter(runParameters);
        StartRoutine(PlayToTheEnd(_Animate(runParameters), runParameters.game));
    }

    /// <summary>Shows that nothing came of the action.</summary>
    public void RunCanceled(RunParameters runParameters)
    {
        Running = Canceled = true;
        Enter(runParameters);
        StartRoutine(PlayToTheEnd(_AnimateCanceled(runParameters), runParameters.game));
    }

    /// <summary>Shows what is planned. Called again when the plan was changed.</summary>
    public virtual void Preview(RunParameters runParameters) { }

    /// <summary>Whether a player may know of it; without one, the viewer.</summary>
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

    /// <summary>Waits until the camera is there, if the player wants it to follow what happens.</summary>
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

    // A routine that fails is disposed of, and so are the steps around it: then this is the one that finishes.
    private IEnumerator PlayToTheEnd(IEnumerator steps, Game game)
    {
        try
        {
            WasVisible = game.GetLocalPlayer() is { } viewer && IsVisible(game, viewer);
            yield return steps;
        }
        finally
        {
            // When the match is left, there is nothing to play for any more.
            if (SceneObject.ActiveInHierarchy)
            {
                Finished = true;
                if (!Canceled && !ActionExecuted)
                    ExecuteAction(game);
            }
        }
    }
}
