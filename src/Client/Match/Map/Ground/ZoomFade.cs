namespace EmberAndOath.Client;

/// <summary>Fades a picture of the ground with the zoom, so that those for the far and the near view replace each other.</summary>
internal sealed class ZoomFade(MeshRenderer renderer, bool isNear) : CameraFollower
{
    private const float FAR = 0.12f, NEAR = 0.45f;

    public void Refresh() => Follow();

    protected override void Follow()
    {
        float near = Math.Clamp(((CameraController?.NormalizedZoom ?? 0) - FAR) / (NEAR - FAR), 0, 1);
        float alpha = isNear ? near : 1 - near;
        if (SceneObject.GetInParents<GroundPictures>() is { HasDetail: false } pictures)
            alpha = isNear || pictures.IsAwaited ? 0 : 1;
        renderer.enabled = alpha > 0;
        renderer.Values.Color = renderer.Values.Color.WithAlpha(alpha);
    }
}
