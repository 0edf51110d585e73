/*
 * Creates the tools that plan cards and registers each on the bench under its PlayerTools key, so
 * that the bench can find a tool by that key. Build hands every tool the same match controller.
 * Tools that pick on the map also get a plate, which is built into the bench's row of plates,
 * while the tools at the end ask in a chooser panel and need none. Most map tools share one plate,
 * and each writes its own picture, texts and button listeners to it when it is enabled. The
 * sharing therefore relies on no two of them being active together.
 */
namespace EmberAndOath.Client;

/// <summary>Builds the tools of the cards. Those that only show an instruction on their plate share one.</summary>
public static class CardTools
{
    public static void Build(ToolBench bench)
    {
        GameViewController match = bench.Match;
        // The plain view has no Details, so its confirm button stays inactive and the plate gets
        // the lower height.
        var plate = GenericToolView.Build<GenericToolView>(bench.Plates);
        bench.Add(PlayerTools.AIR_RAID_TOOL, new AirRaidTool { gameViewController = match, toolView = plate });
        bench.Add(PlayerTools.ARTILLERY_TOOL, new ArtilleryTool { gameViewController = match, toolView = plate });
        bench.Add(PlayerTools.BLOCKADE_TOOL, new BlockadeTool { gameViewController = match, toolView = plate });
        bench.Add(PlayerTools.BUNKER_TOOL, new BunkerTool { gameViewController = match, toolView = plate });
        bench.Add(PlayerTools.CHEMICAL_WARFARE_TOOL, new ChemicalWarfareTool { gameViewController = match, toolView = plate });
        bench.Add(PlayerTools.INSURGENCE_TOOL, new InsurgenceTool { gameViewController = match, toolView = plate });
        bench.Add(PlayerTools.KILL_THE_GENERAL_TOOL, new KillTheGeneralTool { gameViewController = match, toolView = plate });
        bench.Add(PlayerTools.MEDIC_TOOL, new MedicTool { gameViewController = match, toolView = plate });
        bench.Add(PlayerTools.MINEFIELD_TOOL, new MinefieldTool { gameViewController = match, toolView = plate });
        bench.Add(PlayerTools.NUCLEAR_TOOL, new NuclearTool { gameViewController = match, toolView = plate });
        bench.Add(PlayerTools.PARATROOPERS_TOOL, new ParatroopersTool { gameViewController = match, toolView = plate });
        bench.Add(PlayerTools.REINFORCEMENTS_TOOL, new ReinforceTool { gameViewController = match, toolView = plate });
        bench.Add(PlayerTools.ROCKETS_TOOL, new RocketsTool { gameViewController = match, toolView = plate });
        bench.Add(PlayerTools.KAMIKAZE_TOOL, new KamikazeTool { gameViewController = match, toolView = plate });
        bench.Add(PlayerTools.COMMS_HACK_TOOL, new CommsHackTool { gameViewController = match, toolView = plate });
        bench.Add(PlayerTools.TRANSFER_TERRITORY_TOOL, new TransferTerritoryTool { gameViewController = match, toolView = plate });
        // Besides the shared plate, this tool needs the bench's wheel to ask for the number of
        // troops.
        bench.Add(PlayerTools.AIR_TRANSPORT_TOOL, new AirTransportTool { gameViewController = match, toolView = plate, wheel = bench.Wheel });

        // Each of these tools has a view type of its own, so none of them can use the shared
        // plate.
        var rocket = GenericToolView.Build<RocketAttackToolView>(bench.Plates);
        var skeletons = GenericToolView.Build<SkeletonArmyToolView>(bench.Plates);
        var morale = GenericToolView.Build<MoraleBoostToolView>(bench.Plates);
        bench.Add(PlayerTools.ROCKET_ATTACK_TOOL, new RocketAttackTool { gameViewController = match, toolView = rocket });
        bench.Add(PlayerTools.SKELETON_ARMY_TOOL, new SkeletonArmyTool { gameViewController = match, toolView = skeletons });
        bench.Add(PlayerTools.MORALE_BOOST_TOOL, new MoraleBoostTool { gameViewController = match, toolView = morale });

        bench.Add(PlayerTools.SABOTAGE_TOOL, new SabotageTool { gameViewController = match });
        bench.Add(PlayerTools.FORCE_ALLIANCE_TOOL, new ForceAllianceTool { gameViewController = match });
        bench.Add(PlayerTools.STEAL_CARD_TOOL, new StealCardTool { gameViewController = match });
    }
}
