namespace Quandrel.Shared.Content;

using Quandrel.Application.Ads.SDK;
using Quandrel.Runtime;

/// <summary>
/// Takes an offer out of the picture until there is a video again: nobody shall wait for it before he goes on. But who looks for it is told.
/// </summary>
internal sealed class GoneWithoutVideo : Component
{
    private readonly CanvasGroup face = new();

    public required SceneObject Instead { get; init; }

    protected override void OnCreated() => Object.Add(face);

    protected override void OnUpdate()
    {
        bool isThere = !NextVideo.Current.IsAwaited;
        (face.Alpha, face.BlocksTouches) = (isThere ? 1 : 0, isThere);
        Instead.SetActive(!isThere);
    }
}
