/*
 * Plays casual matches with the mouse and checks that the doubled reward reaches both the client
 * and the server. Play gives up the first match, then lets Conquer try again until one is won;
 * Arrive waits for the screen of each match. Conquer asks Plan for an attack on each free target
 * and lets Sweep drag the quickest one across the map. The coins and the reward are read before
 * the first match, since the last checks count from them.
 */
using System.Numerics;

namespace EmberAndOath.Playthrough;

internal sealed class CasualStory : OnlineStory
{
    /// <summary>
    /// In seconds of game time, counted anew for each attempt.
    /// </summary>
    private const float LONGEST_WAR = 900;

    public override string Title => "A skirmish is given up, tried again and won by dragging, and its reward is doubled and claimed";

    protected override string? Account => Accounts.RECRUIT;

    public override void Play(LiveGame game)
    {
        game.ReachHome();
        UserInfo user = InformationController.Instance.UserInfo;
        int coins = user.economyInfo.softCurrency.Value;
        int reward = InformationController.Instance.GameData.casualGameRewardsList[0].softCurrency;
        game.Press<HomeView>(home => home.playButton);
        game.Press<GameModeView>(modes => modes.casualGameButton);

        game.Press(Arrive(game).hud.settingsButton);
        game.TakePicture("Opening", afterSeconds: 2.5);
        game.Press(LocKey.SURRENDER);
        game.Read(LocKey.GAME_OVER_DEFEAT);
        for (int tries = 1; ; tries++)
        {
            game.Press(LocKey.RETRY);
            if (Conquer(game, Arrive(game)))
                break;
            // Reached only after a defeat: the first three are forgiven, and a fourth ends the
            // story.
            Check(tries < 4, "the bot always wins");
        }

        game.Read(LocKey.GAME_OVER_VICTORY);
        // The error has to be announced before the steps that log it. After the ad card is closed,
        // the button is pressed once more before the doubled number is read.
        game.Log.ExpectError("Failed to show ad");
        game.Press<CasualEndAnimationView>(end => end.duplicateButtonGo);
        game.Press<PretendAdCard>(card => card.closeButton);
        game.Press<CasualEndAnimationView>(end => end.duplicateButtonGo);
        game.Read(Formats.Number(2 * reward));
        game.TakePicture("Doubled");
        game.Press(LocKey.CLAIM);
        game.ArriveIn(Constants.MENU_SCENE);

        foreach (UserInfo record in (UserInfo[])[user, Server.Read(Accounts.RECRUIT)])
        {
            // With 300 coins and a reward of 50, both records must hold 400.
            Check(record.economyInfo.softCurrency.Value == coins + 2 * reward, $"{coins} coins became {record.economyInfo.softCurrency.Value}");
            Check(record.userCasualGame is { matchesComplete: 1 } && !record.userCasualGame.IsAvailable());
        }
    }

    private static CasualGameViewController Arrive(LiveGame game)
    {
        game.StepUntil(() => Scenes.FindFirst<CasualGameViewController>() is { Running: true, hint.IsShown: true });
        return Scenes.FindFirst<CasualGameViewController>()!;
    }

    // Bots give one order in three seconds. The player wins by giving more, and only orders that are sure to succeed.
    private static bool Conquer(LiveGame game, CasualGameViewController screen)
    {
        CasualGame war = screen.Game!;
        // Game time until which a target is left alone. A missing entry reads as 0, so a target
        // not yet attacked is free.
        Dictionary<CasualTerritory, float> besiegedUntil = [];
        game.StepSeconds(screen.assetHelper.cameraZoomDuration);
        for (float end = GameTime.Now + LONGEST_WAR; screen.Running; game.StepSeconds(0.25))
        {
            Check(GameTime.Now < end, "the war never ends");
            List<CasualTerritory> idle = war.LocalPlayer!.OwnedTerritories.FindAll(land => !land.IsSending);
            // OfType drops the targets for which Plan found too few troops, and MinBy gives null
            // if none is left.
            Attack? attack = war.Territories
                .Where(land => land.Owner != war.LocalPlayer && besiegedUntil.GetValueOrDefault(land) < GameTime.Now)
                .Select(land => Plan(land, idle))
                .OfType<Attack>()
                .MinBy(plan => plan.Seconds);
            // The loop still steps 0.25 seconds on, so the wait goes on until an attack is
            // possible.
            if (attack is null)
                continue;

            Sweep(game, screen.cameraController.Camera, [.. attack.Senders, attack.Target]);
            // An attack of 6 seconds sent at 100 keeps its target off the list until 108.
            besiegedUntil[attack.Target] = GameTime.Now + attack.Seconds + 2;
            if (besiegedUntil.Count == 6)
                game.TakePicture("Marching");
        }

        return war.LocalPlayer!.State == CasualPlayerState.WON;
    }

    // Sends troops from the nearest territories, as many as are needed.
    private static Attack? Plan(CasualTerritory target, List<CasualTerritory> idle)
    {
        List<CasualTerritory> senders = [];
        foreach (CasualTerritory sender in idle.OrderBy(SecondsFrom))
        {
            senders.Add(sender);
            // Troops may grow on the way, so the larger number counts. For 10 defenders, one
            // sender needs 10 * 1.2 + 2 = 14 troops, and two need 16 together. If all idle land is
            // too weak, the result is null.
            float defenders = MathF.Max(target.Troops, target.CalculateTroopsWhenAttackArrives(sender));
            if (senders.Sum(land => (int)land.Troops) >= defenders * 1.2f + 2 * senders.Count)
                return new Attack(target, senders, SecondsFrom(sender));
        }

        return null;

        float SecondsFrom(CasualTerritory land) =>
            Vector3.Distance(land.GetCenterPosition(), target.GetCenterPosition()) / target.game.AssetHelper.troopSpeed;
    }

    /// <summary>
    /// The button is pressed on each territory but released after the last, which makes one drag;
    /// the target must therefore come last.
    /// </summary>
    private static void Sweep(LiveGame game, Camera camera, List<CasualTerritory> way)
    {
        foreach (CasualTerritory land in way)
        {
            game.Input.MoveMouse(camera.WorldToScreen(land.GetCenterPosition()).AsVector2());
            game.Input.Press(MouseButton.LEFT);
            game.Step();
        }

        game.Input.Release(MouseButton.LEFT);
        game.Step(4);
    }

    /// <summary>
    /// Senders are ordered from near to far, so Seconds is the time of the farthest one.
    /// </summary>
    private sealed record Attack(CasualTerritory Target, List<CasualTerritory> Senders, float Seconds);
}
