/*
 * Holds the objective panel's widgets for ObjectiveViewController, which fills the title, bonus,
 * map camera and pool.
 */
namespace EmberAndOath.Client;

public sealed class ObjectiveView : View
{
    public Modal panel = null!;
    public ObjectiveMapPicture map = null!;
    public Row objectiveContainer = null!, bonusGo = null!;
    public Caption bonusLabel = null!;
    public EmberButton continueButton = null!;
}
