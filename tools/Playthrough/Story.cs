using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Text.Json;

namespace EmberAndOath.Playthrough;

/// <summary>
/// Something that a player does with the real program, from its first start on a new machine. Stories are found by themselves and
/// don't depend on each other. Each start of the program is a process with a new story object, so what is needed later is kept in
/// the <see cref="Notes"/>.
/// </summary>
internal abstract class Story
{
    /// <summary>TwoPlayersStory is called "two-players".</summary>
    public string Name => JsonNamingPolicy.KebabCaseLower.ConvertName(GetType().Name.Replace(nameof(Story), ""));

    /// <summary>A sentence that is true when everything worked.</summary>
    public abstract string Title { get; }

    public static IReadOnlyList<Story> FindAll() =>
    [
        .. typeof(Story).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(Story)) && !type.IsAbstract)
            .Select(type => (Story)Activator.CreateInstance(type)!).OrderBy(story => story.Name, StringComparer.Ordinal),
    ];

    /// <summary>True for a story that needs the machine for itself because it measures. It is left out when all stories are played.</summary>
    public virtual bool IsPlayedByName => false;

    /// <summary>The program that is started for each game, with these arguments. It runs this very code.</summary>
    public virtual ProcessStartInfo Start(IEnumerable<string> arguments) => OwnProgram.Again(arguments);

    /// <summary>Starts what all games of the story need, such as a server. It runs once, outside of them.</summary>
    /// <returns>What is disposed after the last game has ended. Whatever that throws fails the story.</returns>
    public virtual IDisposable? SetUp(Notes notes) => null;

    /// <summary>Runs before each start of the program, in its process and with the player's folders set.</summary>
    /// <returns>Arguments for the program.</returns>
    public virtual string[] Prepare(LiveGame game) => [];

    /// <summary>Throws where something isn't as it should be. An error in the game's log fails the story too.</summary>
    public abstract void Play(LiveGame game);

    protected static void Check(bool isTrue, [CallerArgumentExpression(nameof(isTrue))] string complaint = "")
    {
        if (!isTrue)
            throw new InvalidOperationException($"Not as it should be: {complaint}");
    }
}
