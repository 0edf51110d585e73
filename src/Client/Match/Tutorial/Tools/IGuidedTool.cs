namespace EmberAndOath.Client;

/// <summary>
/// A tool that accepts only what a step of the tutorial asks for. Without a step, it works like the ordinary tool if the player may plan
/// as he likes. Otherwise it refuses all taps, because the lock on the buttons doesn't include the map.
/// </summary>
public interface IGuidedTool<TNode> where TNode : TutorialNode
{
    /// <summary>Null once the step is finished or the tool is disabled.</summary>
    TNode? Step { get; }

    void ConfigureForTutorialNode(TNode step);
}
