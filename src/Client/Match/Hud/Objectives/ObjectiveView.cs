namespace EmberAndOath.Client;

public sealed class ObjectiveView : View
{
    public Modal panel = null!;
    public ObjectiveMapPicture map = null!;
    public Row bonus = null!;
    public Caption bonusLabel = null!;
    public ObjectPool<ObjectiveItem, (int ObjectiveId, Player Player)> objectives = null!;
    public EmberButton continueButton = null!;
}
