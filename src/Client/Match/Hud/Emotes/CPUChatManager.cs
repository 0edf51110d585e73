namespace EmberAndOath.Client;

/// <summary>Gives each computer player a <see cref="CPUChatController"/>, and lets only one of them tell the others to hurry in a round.</summary>
public sealed class CPUChatManager : Component
{
    public bool CpuSaidHurryUpThisRound { get; set; }

    public static void Seat(GameViewController match)
    {
        CPUChatManager manager = match.SceneObject.Add(new CPUChatManager());
        foreach (CPUPlayerController computer in match.CpuPlayerControllers)
            match.SceneObject.Add(new CPUChatController
            {
                GameViewController = match, CPUChatManager = manager, UserId = computer.Player.UserId,
            });
    }

    protected override void Start() => WhileAlive.Listen(EventsManager.Instance.OnRoundStarted, _ => CpuSaidHurryUpThisRound = false);
}
