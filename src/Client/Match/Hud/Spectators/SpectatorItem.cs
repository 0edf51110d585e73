/*
 * An untouchable row of fixed size, made to be pooled, that shows one spectator's alias;
 * SpectatorListView takes its grid's cell size from the constants.
 */
namespace EmberAndOath.Client;

public sealed class SpectatorItem : Widget, IPoolObject<SpectatorInfo>
{
    public const float WIDTH = 480, HEIGHT = 82;

    private readonly Caption usernameLabel = new() { Format = TextStyle.Body(52, 700).In(Palette.PAPER_INK), Place = Place.Fill(0, 0, 20, 0) };

    public SpectatorItem()
    {
        Touchable = false;
        AddChild(usernameLabel);
    }

    public void Initialize(SpectatorInfo content) => usernameLabel.Written = content.alias;
}
