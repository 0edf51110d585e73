namespace EmberAndOath.Client;

/// <summary>
/// A tool that can be held to one step. Without a step it is the ordinary tool as long as the tutorial leaves the player free, and
/// takes nothing otherwise: no lock on the buttons reaches the map.
/// </summary>
public interface IGuidedTool<TNode> where TNode : TutorialNode
{
    /// <summary>None again once the step is taken, or the tool put away.</summary>
    TNode? Step { get; }

    void ConfigureForTutorialNode(TNode step);
}
