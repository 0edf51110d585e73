using System.Collections;

namespace EmberAndOath.Playthrough;

internal sealed class FirstStart : Chapter
{
    public override string Title => "Without a server a newcomer is offered practice and arrives there";

    public override IEnumerator Play()
    {
        yield return Press(LocKey.HOME_PRACTICE);
        yield return ArriveIn(Constants.MENU_OFFLINE_SCENE);
        yield return TakePicture("Practice");
    }
}
