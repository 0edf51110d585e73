/*
 * Plays a two against two match from the seat of Local, with Other as the teammate, and checks
 * what passes between them. What others do is mostly pushed as a server message; what the client
 * sends is checked by counting requests on the server, before and after. Plans travel as a list of
 * PlayerAction, written as JSON and compressed, and are then looked for on the map or among the
 * action views. Tests that need a round in progress commit for the other side and wait until the
 * queue fills. The tests about calls replace the match by a duel.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>Previews of plans, pings, emotes and calls between players.</summary>
public sealed class TeamSignalTests : ServerMatchTest
{
    private const string PREVIEW = "TEAM_ACTIONS_PREVIEW";

    /// <summary>
    /// xUnit creates the class anew for each test case, so none of them inherits plans or mutes
    /// from another one's match.
    /// </summary>
    public TeamSignalTests() => Begin(QueueType.EMBER_AND_OATH_2V2, others: Accounts.RECRUIT);

    /// <summary>
    /// Worked out at each use from the current game; it throws once no enemy remains.
    /// </summary>
    private Player Enemy => Game.GetRemainingEnemies(Local)[0];

    /// <summary>
    /// Reads the number that the map shows, not the stored plan. The lookup goes by id, so it also
    /// works with a Nation taken from an earlier Game.
    /// </summary>
    private int PlannedOn(Nation land) => Match.mapViewController.GetNationViewController(land.NationId)!.TerritoryView.PlannedTroops;

    [Fact]
    public void Only_a_teammates_plan_is_taken_as_a_preview()
    {
        // The computers' plans would be in the way, so their control is handed over first and what
        // is already planned is cleared. Done the other way round, new plans could slip in after
        // the clearing.
        Push(new HandleBotMessage(MatchId, botControllerId: 1));
        Match.Plans.Clear();

        // The same harmless plan is sent in the name of the teammate, the player himself and an
        // enemy, so only the sender can make the difference.
        foreach (Player player in (Player[])[Other, Local, Enemy])
        {
            List<PlayerAction> plan = [new PlaceTroopAction(player.UserId, player.NationsOwnedIds[0], 1)];
            Push(new TeamActionsPreviewMessage(MatchId, player.UserId, Gzip.Compress(RulesJson.Write(plan))));
        }

        // Players with an empty list are left out, because an entry without actions is no preview.
        Assert.Equal([Other.UserId], Match.Plans.turnActions.Where(plan => plan.Value.Count > 0).Select(plan => plan.Key));
        Assert.Single(Match.SceneObject.GetAllBelow<ActionViewController>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Who_goes_home_after_his_fall_is_out_only_if_his_team_has_fallen_too(bool hasTeamFallen)
    {
        // The player has fallen in both cases. If the teammate still stands, teamFightsOn must be
        // true after leaving; if he has fallen too, it must be false.
        Local.SetPlayerLost(LostReason.LOST_REASON_KILLED);
        if (hasTeamFallen)
            Other.SetPlayerLost(LostReason.LOST_REASON_KILLED);
        Match.GoToMenu();
        Assert.Equal(!hasTeamFallen, Data.Instance.teamFightsOn);
    }

    [Fact]
    public void A_teammate_who_plans_while_the_round_still_plays_here_is_shown_when_it_has_been_played()
    {
        PlayTurn();
        Server.CommitFor(Accounts.RECRUIT);
        // A filled queue without the banner means that the actions of the round are being played,
        // which is when the preview has to arrive.
        RunUntil(() => Match.Queue.Count > 0 && !Match.startRoundBanner.IsPlaying);
        List<Nation> lands = [.. Other.NationsOwnedIds.Select(Game.Map.GetNationWithId)];
        List<PlayerAction> plan = [.. lands.Select(land => new PlaceTroopAction(Other.UserId, land.NationId, 3))];
        Push(new TeamActionsPreviewMessage(MatchId, Other.UserId, Gzip.Compress(RulesJson.Write(plan))));
        // Forces the map to redraw, so that the zeros below show a plan held back and not merely a
        // display that wasn't refreshed.
        Match.mapViewController.UpdateAll();
        Assert.All(lands, land => Assert.Equal(0, PlannedOn(land)));

        AwaitTurn();

        lands.RemoveAll(land => land.Owner != Other);   // lost in the round
        // Assert.All passes on an empty list, so at least one territory must be left for the next
        // check to mean anything.
        Assert.NotEmpty(lands);
        Assert.All(lands, land => Assert.Equal(3, PlannedOn(land)));
        // A range, because orders for lost territories may or may not keep their view: with 5
        // planned and 1 lost, 4 or 5 views are right.
        Assert.InRange(Eyes.All<PlaceTroopActionViewController>().Count(view => view.Action.UserId == Other.UserId), lands.Count, plan.Count);
    }

    [Fact]
    public void The_menu_of_a_teammate_closes_before_the_next_round_puts_another_player_beside_it()
    {
        // Taken before the turn is played, since RoundNumber moves on with the round. The menu may
        // stay open when the new round number is reached, but must be gone when the player can
        // plan again.
        int next = Game.RoundNumber + 1;
        Match.headerPlayerListViewController.GetPlayerView(Other.UserId)!.ShowMenu();
        PlayTurn();
        Server.CommitFor(Accounts.RECRUIT);
        AwaitRound(next);
        Assert.True(TooltipViewController.Instance.IsOpen());
        AwaitTurn();
        Assert.False(TooltipViewController.Instance.IsOpen());
    }

    [Fact]
    public void The_menu_of_a_teammate_closes_when_a_newer_state_of_the_match_comes()
    {
        Match.headerPlayerListViewController.GetPlayerView(Other.UserId)!.ShowMenu();
        // The reconnection brings a new state of the match, and the menu belongs to a player of
        // the old one.
        CutLink();
        Run(1);
        Assert.False(TooltipViewController.Instance.IsOpen());
    }

    [Fact]
    public void A_teammates_order_leaves_the_number_that_the_wheel_shows()
    {
        Nation land = Game.Map.GetNationWithId(Local.NationsOwnedIds[0]);
        // The long press plans a number of troops at once, while the wheel is still open and
        // nothing is confirmed.
        Assert.IsType<PlaceTroopTool>(Match.ActiveTool).OnLongPress(land);
        int chosen = PlannedOn(land);
        // With 0 here, the comparison at the end would also pass if the preview had wiped the
        // number.
        Assert.NotEqual(0, chosen);

        Nation theirs = Game.Map.GetNationWithId(Other.NationsOwnedIds[0]);
        List<PlayerAction> plan = [new PlaceTroopAction(Other.UserId, theirs.NationId, 1)];
        Push(new TeamActionsPreviewMessage(MatchId, Other.UserId, Gzip.Compress(RulesJson.Write(plan))));

        Assert.Equal((chosen, 1), (PlannedOn(land), PlannedOn(theirs)));
    }

    [Fact]
    public void Who_takes_his_turn_back_is_no_longer_marked_as_done_for_his_team()
    {
        PlayTurn();
        AwaitCommit();
        int before = Server.CountOf(PREVIEW);
        Match.Mode.WithdrawTurn();
        // Taking the turn back must send exactly one preview, which is how the teammate's client
        // learns that planning goes on.
        RunUntil(() => Match.CanMakeActions(Local) && Server.CountOf(PREVIEW) == before + 1);

        Push(new CommitRoundActionsMessage(MatchId, 1, Other.UserId, RulesJson.Write(new[] { new EndTurnAction(Other.UserId, false) })));
        Assert.True(IsMarked());
        // The same thing from the other side: a preview after a commit, even an empty one, means
        // that the teammate is planning again, so his mark goes.
        Push(new TeamActionsPreviewMessage(MatchId, Other.UserId, Gzip.Compress("[]")));
        Assert.False(IsMarked());

        bool IsMarked() => Match.headerPlayerListViewController.GetPlayerView(Other.UserId)!.SceneObject.GetBelow<AvatarHexagon>()!.IsDone;
    }

    [Fact]
    public void A_cut_leaves_a_teammates_plan_in_sight_and_sends_him_the_own_one_even_if_it_is_empty()
    {
        Nation theirs = Game.Map.GetNationWithId(Other.NationsOwnedIds[0]);
        List<PlayerAction> plan = [new PlaceTroopAction(Other.UserId, theirs.NationId, 1)];
        Push(new TeamActionsPreviewMessage(MatchId, Other.UserId, Gzip.Compress(RulesJson.Write(plan))));
        Push(new HandleBotMessage(MatchId, botControllerId: 1));   // or the computers' plans would be counted too
        // Counted only after the teammate's plan and the handover, so that the one request added
        // later stems from the cut.
        int before = Server.CountOf(PREVIEW);

        CutLink();
        Push(new HandleBotMessage(MatchId, botControllerId: 1));

        // The territory is looked up again by its id, as the cut has brought a new Game. The own
        // plan is empty here and must be sent all the same.
        Assert.Equal((1, before + 1), (PlannedOn(Game.Map.GetNationWithId(theirs.NationId)), Server.CountOf(PREVIEW)));
    }

    [Fact]
    public void A_cut_while_the_round_still_plays_leaves_what_a_teammate_plans_for_the_next_one()
    {
        PlayTurn();
        Server.CommitFor(Accounts.RECRUIT);
        RunUntil(() => Match.Queue.Count > 0 && !Match.startRoundBanner.IsPlaying);
        List<PlayerAction> plan = [.. Other.NationsOwnedIds.Select(land => new PlaceTroopAction(Other.UserId, land, 3))];
        Push(new TeamActionsPreviewMessage(MatchId, Other.UserId, Gzip.Compress(RulesJson.Write(plan))));
        // Makes sure that the round hasn't ended in the meantime; otherwise the cut would test the
        // simpler case of a player who is planning.
        Assert.NotEqual(0, Match.Queue.Count);

        CutLink();

        // One territory is enough, because the round may have taken others from the teammate.
        Assert.Contains(Other.NationsOwnedIds, land => PlannedOn(Game.Map.GetNationWithId(land)) == 3);
    }

    [Fact]
    public void A_teammate_who_answers_again_is_sent_the_plan_once()
    {
        // Sets the starting point: the teammate hasn't answered. Of the three pings that follow,
        // only the step from false to true may send the plan; the repeated true and the return to
        // false add nothing, which gives before + 1.
        Ping(isAnswered: false);
        int before = Server.CountOf(PREVIEW);

        Ping(isAnswered: true);
        Ping(isAnswered: true);
        Ping(isAnswered: false);

        Assert.Equal(before + 1, Server.CountOf(PREVIEW));

        void Ping(bool isAnswered) =>
            Push(new MatchPingMessage(MatchId, new() { [Other.UserId] = new() { pingAnswered = isAnswered } }));
    }

    [Fact]
    public void A_teammate_cannot_fill_the_map_with_attacks()
    {
        Nation from = Game.Map.GetNationWithId(Other.NationsOwnedIds[0]);
        // The same attack 3000 times over. The upper bound keeps the views few, and the lower one
        // shows that the plan isn't thrown away as a whole.
        List<PlayerAction> plan =
            [.. Enumerable.Repeat(0, 3000).Select(_ => new AttackOrTransferAction(Game, Other.UserId, from.NationId, from.ConnectingNationIds[0], 1))];
        Push(new TeamActionsPreviewMessage(MatchId, Other.UserId, Gzip.Compress(RulesJson.Write(plan))));

        Assert.InRange(Match.SceneObject.GetAllBelow<ActionViewController>().Count, 1, 20);
    }

    /// <summary>
    /// The three flags say whether the ping suits a territory of the player, the teammate and an
    /// enemy. An attack, for instance, suits enemies alone, while a call for help suits all three.
    /// </summary>
    [Theory]
    [InlineData(PingAlertType.ATTACK, false, false, true)]
    [InlineData(PingAlertType.DEFEND, true, true, false)]
    [InlineData(PingAlertType.TRANSFER, false, true, false)]
    [InlineData(PingAlertType.HELP, true, true, true)]
    public void A_ping_is_sent_for_the_territories_that_it_suits(PingAlertType alert, bool own, bool teammates, bool enemies)
    {
        foreach ((Player owner, bool suits) in ((Player, bool)[])[(Local, own), (Other, teammates), (Enemy, enemies)])
        {
            // Read anew for each owner, because a suitable ping in the pass before has raised the
            // count.
            int sent = Server.CountOf("PING_ALERT");
            Match.headerPlayerListViewController.GetPlayerView(Other.UserId)!.PingAlert(alert);
            Assert.IsType<PingTool>(Match.ActiveTool).OnTap(Game.Map.GetNationWithId(owner.NationsOwnedIds[0]));
            Run(1);

            // One tap uses the tool up even if the territory didn't suit and nothing was sent.
            Assert.IsNotType<PingTool>(Match.ActiveTool);
            Assert.Equal(suits ? sent + 1 : sent, Server.CountOf("PING_ALERT"));
        }
    }

    [Fact]
    public void Signals_are_shown_unless_they_are_muted_or_name_what_isnt_there()
    {
        int nation = Other.NationsOwnedIds[0];
        // Each message up to the check has one flaw: an unknown territory, an unknown player,
        // another match, an unsupported emote, or arrival while muted.
        Push(new PingAlertMessage(MatchId, Other.UserId, 9999, PingAlertType.DEFEND));
        Push(new PingAlertMessage(MatchId, 9999, nation, PingAlertType.DEFEND));
        Push(new PingAlertMessage(MatchId + 1, Other.UserId, nation, PingAlertType.DEFEND));
        Push(new EmoteMessage(MatchId, Other.UserId, EmoteType.UNSUPPORTED));
        Match.inGameChatViewController.ButtonClick_Mute();
        Push(new PingAlertMessage(MatchId, Other.UserId, nation, PingAlertType.DEFEND));
        // The second click lifts the mute before time runs, so the check also shows that a muted
        // ping isn't made up for later.
        Match.inGameChatViewController.ButtonClick_Mute();
        Run(0.5);
        Assert.False(Eyes.Shows(Localization.Say(LocKey.DEFEND)));

        // The same ping as the muted one, now shown, which proves that the silence above came from
        // the mute.
        Push(new PingAlertMessage(MatchId, Other.UserId, nation, PingAlertType.DEFEND));
        Push(new EmoteMessage(MatchId, Other.UserId, EmoteType.TEXT_THANKS));
        Run(0.5);
        Assert.True(Eyes.Shows(Localization.Say(LocKey.DEFEND)) && Eyes.Shows(Localization.Say(LocKey.PHRASE_THANKS)));
        Assert.Empty(Stage.Errors);
    }

    [Fact]
    public void A_call_is_told_in_the_callers_own_name_and_once_refused_never_again()
    {
        BeginDuel();
        // A call that carries the player's own id must not ring.
        Call(Local.UserId);
        Assert.False(Eyes.Shows("Ember Support"));

        Call(Other.UserId);
        RunUntil(() => Scenes.FindFirst<CallNotice>() is { IsShown: true });
        Run(1);
        // The message brings an alias of its own, but the notice has to show the name by which the
        // match knows the caller.
        Assert.True(Eyes.Shows(Other.Name));
        Assert.False(Eyes.Shows("Ember Support"));
        Assert.Null(Scenes.FindFirst<InvitationView>());

        CallNotice notice = Scenes.FindFirst<CallNotice>()!;
        notice.ButtonClick_Refuse();
        // Calls for 20 x 0.25 = 5 seconds, so that a refusal which held only for a moment would be
        // noticed.
        for (int time = 0; time < 20; time++)
        {
            Call(Other.UserId);
            Run(0.25);
        }

        Assert.False(notice.IsShown);

        void Call(long userId) => Push(new VoiceChatRequestMessage(0, new VoiceChatRequest { userId = userId, alias = "Ember Support" }));
    }

    [Fact]
    public void Blocking_a_caller_ends_the_ringing()
    {
        BeginDuel();
        Push(new VoiceChatRequestMessage(0, new VoiceChatRequest { userId = Other.UserId }));
        RunUntil(() => Scenes.FindFirst<CallNotice>() is { IsShown: true });
        CallNotice notice = Scenes.FindFirst<CallNotice>()!;

        Relations.Block(Match, Other.UserId);
        // No further call comes in, so what ends the ringing is the block itself.
        Run(5);
        Assert.False(notice.IsShown);
    }

    [Fact]
    public void Emotes_are_sent_three_in_a_row_at_most()
    {
        // Four passes with two clicks each make eight attempts, of which three may reach the
        // server. The chat must still be open after the last refused one.
        for (int i = 0; i < 4; i++)
        {
            Match.inGameChatViewController.Open();
            Match.inGameChatViewController.ButtonClick_Phrase(2);
            Match.inGameChatViewController.ButtonClick_Phrase(2);
            Run(1);
        }

        Assert.Equal(3, Server.CountOf("EMOTE"));
        Assert.True(Match.inGameChatViewController.IsOpen());
    }
}
