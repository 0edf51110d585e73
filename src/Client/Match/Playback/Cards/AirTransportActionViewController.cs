using System.Collections;

namespace EmberAndOath.Client;

/// <summary>A helicopter carries troops from one territory to another. Each chip changes when the helicopter is there.</summary>
public sealed class AirTransportActionViewController : CardActionViewController<AirTransportAction>
{
    private const float HOVER_SECONDS = 1, COUNT_SECONDS = 0.25f;

    private static readonly SoundClip planeLoopAudioClip = ActionStage.Sound("PLANE_LOOP");

    private readonly List<NationViewController> enlarged = [];
    private SoundPlayer? audioSource;

    protected override Nation? CardKeepsClearOf => null;

    protected override IEnumerator _AnimatePreview()
    {
        yield break;
    }

    protected override IEnumerator _Show()
    {
        Nation from = Move.GetFromNation(Game), to = Move.GetToNation(Game);
        ExecuteAction(Game);
        Stage.Light(from, to);
        Stage.Add(new Helicopter { Owner = Actor, Target = Stage.PlaceOf(to), Troops = Move.TransferOutcome!.transferringTroops },
            Stage.PlaceOf(from));
        yield return Wait.Seconds(HOVER_SECONDS);

        audioSource = ActionStage.Play(planeLoopAudioClip);
        audioSource.Loop = true;
        yield return _Count(from);
        yield return Stage.ShowWay(from, to, offensive: false);
        yield return _Count(to);
        Stage.Leave(new Arrival { Owner = Actor }, Stage.PlaceOf(to));
        yield return Wait.Seconds(HOVER_SECONDS);
        ShrinkLabels();
        Stage.HideWay();
    }

    protected override void OnDisable()
    {
        audioSource?.Stop();
        audioSource = null;
        ShrinkLabels();
    }

    private IEnumerator _Count(Nation nation)
    {
        enlarged.Add(Stage.ViewOf(nation));
        Stage.ViewOf(nation).EnlargeTroopLabel();
        yield return Wait.Seconds(COUNT_SECONDS);
        Stage.ShowTroops(nation);
    }

    private void ShrinkLabels()
    {
        enlarged.ForEach(view => view.ShrinkTroopLabel());
        enlarged.Clear();
    }
}
