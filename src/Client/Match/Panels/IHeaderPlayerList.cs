using System.Collections;

namespace EmberAndOath.Client;

/// <summary>All players of the match, in the order of the round.</summary>
public interface IHeaderPlayerList
{
    void Initialize(List<Player> players);

    /// <summary>The one whose move is being played; 0 stands for nobody.</summary>
    void SetHighlightedPlayer(long userId);

    void ShowHint(long userId, string hint);

    /// <summary>Moves everybody to the place that he has in the new round.</summary>
    IEnumerator _UpdateOrderAnimation(List<Player> players);
}
