using Newtonsoft.Json;

namespace EmberAndOath.Client;

/// <summary>The tutorial match as it was saved at one of its steps, with the planned actions.</summary>
public sealed class TutorialCheckpoint
{
    public Game gameState = null!;
    public Dictionary<long, List<PlayerAction>> turnActions = [];
    public int id;

    /// <summary>Null if nothing is saved, or it can't be read.</summary>
    public static TutorialCheckpoint? Load()
    {
        try
        {
            return PersistentData.GetString(Variables.TUTORIAL_CHECKPOINT, null) is { } json
                && RulesJson.Read<TutorialCheckpoint>(json) is { gameState: not null, turnActions: not null } checkpoint ? checkpoint : null;
        }
        catch (Exception error) when (error is JsonException or InvalidDataException)
        {
            Log.Info($"The tutorial begins anew: {error.Message}");
            return null;
        }
    }

    public static void Forget()
    {
        if (!PersistentData.HasKey(Variables.TUTORIAL_CHECKPOINT))
            return;

        PersistentData.DeleteKey(Variables.TUTORIAL_CHECKPOINT);
        PersistentData.Save();
    }

    public void Save()
    {
        PersistentData.SetString(Variables.TUTORIAL_CHECKPOINT, RulesJson.Write(this));
        PersistentData.Save();
    }
}
