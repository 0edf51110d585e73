using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Scrolls the list beside it smoothly to one of its items. Stops when the player drags the list.</summary>
public sealed class CenterVerticalScrollOnItem : Component
{
    private const float LERP_SPEED = 10;

    private ScrollView? scroll;

    /// <param name="index">The item's index among the children of the list's content.</param>
    /// <param name="time">Seconds.</param>
    public void Center(int index, float time)
    {
        scroll ??= SceneObject.Get<ScrollView>()!;
        StopAllRoutines();
        StartRoutine(Glide(scroll, scroll.Content.SceneObject.Children[index].Rect!, time));
    }

    private static IEnumerator Glide(ScrollView list, RectTransform item, float time)
    {
        for (float elapsed = 0; elapsed < time && !list.IsDragged; elapsed += GameTime.Delta)
        {
            float down = (item.Height - item.AnchoredPosition.Y) / list.Content.Height;
            down -= list.Height / list.Content.Height * 0.5f * (1 - down);
            list.VerticalPosition = float.Lerp(list.VerticalPosition, 1 - Math.Clamp(down, 0, 1), MathF.Min(GameTime.Delta * LERP_SPEED, 1));
            yield return null;
        }
    }
}
