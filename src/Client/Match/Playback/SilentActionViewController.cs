/*
 * Applies actions without any animation: the shared coroutine executes the action and ends without
 * waiting, and the subclasses only give each kind of action a controller type of its own.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Applies an action that has nothing to show.</summary>
public class SilentActionViewController : ActionViewController
{
    protected override IEnumerator _Animate(RunParameters runParameters)
    {
        ExecuteAction(runParameters.game);
        // Makes the method an iterator, so the action is applied when the routine is first
        // advanced, not when _Animate is called.
        yield break;
    }
}

public sealed class PrepareReinforcementsActionViewController : SilentActionViewController;

public sealed class SetPlayerPhaseActionViewController : SilentActionViewController;

public sealed class SurrenderActionViewController : SilentActionViewController;

public sealed class WinGameActionViewController : SilentActionViewController;

public sealed class LoseGameActionViewController : SilentActionViewController;
