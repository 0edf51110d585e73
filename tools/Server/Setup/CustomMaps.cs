/*
 * Keeps the list of player-made maps in the world's Shelf and answers requests for it. Only
 * descriptions are stored: the land is drawn from one of two plans whenever Find is called, and
 * Download turns the result into a picture or an archive. The list requests share Page, which cuts
 * them into pages by creation date.
 */
using System.IO.Compression;

namespace EmberAndOath.Server;

/// <summary>Maps made by players: their lists, their validation, and the downloads of their files.</summary>
public sealed class CustomMaps : Area
{
    private const int PAGE_SIZE = 12;
    private const string STORE = "/maps/";

    /// <summary>
    /// Find matches a map to its plan by the start of its id, so no plan's id may begin with
    /// another's.
    /// </summary>
    private static readonly IslandPlan[] PLANS =
    [
        new("ember-isles", "Ember Isles", [" AA.BBB", "AAA..BB", " A.CC..", "..CCC.DD", " EE..DDD", "EEE.."]),
        new("oath-ring", "Ring of Oaths", ["..AAA", ".DA.BB", ".D.E.B", "DD.E.BB", ".D.E.B", ".CC.CC", "..CCC"]),
    ];

    private List<CustomMap> All => World.Part<Shelf>().maps;

    /// <summary>
    /// Null unless both id and version match. A copy called "ember-isles3" is drawn from the plan
    /// "ember-isles" but keeps its own id.
    /// </summary>
    public MapData? Find(string? mapId, int version) => All.Find(map => map.mapId == mapId && map.version == version) is { } found
        ? (PLANS.Single(plan => found.mapId.StartsWith(plan.Id, StringComparison.Ordinal)) with { Id = found.mapId }).Draw()
        : null;

    /// <summary>
    /// One map is validated and the other isn't, so a new world has an entry for either case.
    /// </summary>
    public override void SeedWorld() => All.AddRange(
        new(PLANS[0].Id, version: 1, PLANS[0].Name, World.MadeUpUsers.First().Id, Now - Time.Hours(50)) { validated = true },
        new(PLANS[1].Id, version: 3, PLANS[1].Name, (long)Account.VETERAN, Now - Time.Hours(5)));

    /// <summary>Adds so many copies of the first map, for a list with several pages.</summary>
    [Handles("/control/copyMap")]
    private void Copy(int count) => All.AddRange([.. Enumerable.Range(1, count).Select(number =>
        All[0] with { mapId = $"{All[0].mapId}{number}", creationDate = All[0].creationDate - Time.Hours(number) })]);

    [Handles("/api/map/getMap")]
    private Reply GetMap(string mapId) => Reply.Plain(Get(mapId));

    [Handles("/api/map/getMaps")]
    private Reply GetMaps(long lastCreationDate) => Page(All, lastCreationDate);

    [Handles("/api/map/getUserMaps")]
    private Reply GetUserMaps(User user, long lastCreationDate) => Page(All.Where(map => map.authorUserId == user.Id), lastCreationDate);

    [Handles("/api/map/getNonValidatedMaps")]
    private Reply GetNonValidatedMaps(User user, long lastCreationDate)
    {
        Require(user.Account.admin, Result.AUTHENTICATION_FAILED);
        return Page(All.Where(map => !map.validated), lastCreationDate);
    }

    [Handles("/api/map/validateMap")]
    private void Validate(User user, string mapId)
    {
        Require(user.Account.admin, Result.AUTHENTICATION_FAILED);
        Get(mapId).validated = true;
    }

    /// <summary>"ID-VERSION.zip" is the map, "ID-VERSION.png" its picture.</summary>
    [Handles(STORE + "*")]
    private Reply Download(Call call)
    {
        string file = call.Name[STORE.Length..];
        // The requested name is compared with the name each map would have, so that it needn't be
        // split into id and version.
        CustomMap? wanted = All.Find(map => CustomMapFolder.GetFolderName(map.mapId, map.version) == Path.GetFileNameWithoutExtension(file));
        // Without a match, Find gets a null id, returns null, and the request is refused.
        MapData map = Find(wanted?.mapId, wanted?.version ?? 0) ?? throw new Refusal();
        // Every extension other than .png gets the archive.
        return Path.GetExtension(file) == ".png"
            ? Reply.File(MapThumbnail.Draw(map), "image/png")
            : Reply.File(Pack(map), "application/zip");
    }

    /// <summary>
    /// Newest first. The client passes the date of the last map it has and gets strictly older
    /// ones, so that one isn't repeated; a negative date asks for the first page.
    /// </summary>
    private static Reply Page(IEnumerable<CustomMap> maps, long lastCreationDate) => Reply.Packed(new
    {
        maps = maps.Where(map => lastCreationDate < 0 || map.creationDate < lastCreationDate)
            .OrderByDescending(map => map.creationDate).Take(PAGE_SIZE),
    });

    private static byte[] Pack(MapData map)
    {
        using var bytes = new MemoryStream();
        // The archive writes its directory when it is disposed, so this block must end before the
        // bytes are taken. ToArray still works on the stream that was closed with it.
        using (var archive = new ZipArchive(bytes, ZipArchiveMode.Create))
        using (var file = new StreamWriter(archive.CreateEntry($"{map.id}/{MapData.MAP_FILE_NAME}").Open()))
            file.Write(RulesJson.Write(map));
        return bytes.ToArray();
    }

    /// <summary>
    /// Takes the first map with this id, whatever its version, and refuses the request where Find
    /// would return null.
    /// </summary>
    private CustomMap Get(string mapId) => All.Find(map => map.mapId == mapId) ?? throw new Refusal(Result.MAP_NOT_FOUND);

    public sealed class Shelf
    {
        public List<CustomMap> maps = [];
    }

    /// <summary>
    /// A copy made by "with" takes the validated mark along.
    /// </summary>
    public sealed record CustomMap(string mapId, int version, string name, long authorUserId, long creationDate)
    {
        public bool validated;
    }
}
