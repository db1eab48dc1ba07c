namespace Quandrel.Shared.Content;

using Quandrel.Application.Ads.SDK;
using Quandrel.Runtime;

/// <summary>
/// Takes an offer out of the picture until there is a video again: nobody shall wait for it before he goes on. But who knows it is told when.
/// </summary>
internal sealed class GoneWithoutVideo : Component
{
    /// <summary>Screens that offer nothing take the key away right after they are made: nobody has seen it then.</summary>
    private const float Glance = .5f;

    private readonly CanvasGroup face = new();

    public required SceneObject Instead { get; init; }

    protected override void OnCreated() => Object.Add(face);

    protected override void OnUpdate()
    {
        bool isThere = !NextVideo.Current.IsAwaited;
        (face.Alpha, face.BlocksTouches) = (isThere ? 1 : 0, isThere);
        var known = World.Current.Get<KnownOffer>();
        if (isThere) known.Seconds += Clock.Delta;
        Instead.SetActive(!isThere && known.Seconds > Glance);
    }

    /// <summary>How long the player has had the choice since the start: a clock for what he has never seen would only puzzle him.</summary>
    private sealed class KnownOffer
    {
        public float Seconds { get; set; }
    }
}
