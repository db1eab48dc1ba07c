namespace Quandrel.Playtest;

using Quandrel.Runtime;

/// <summary>Plays a clip that ends again and again, with a breath between.</summary>
internal sealed class Encore : Component
{
    private const float Breath = .5f;

    private float nextAt;

    public required Clip Clip { get; init; }

    protected override void OnUpdate()
    {
        if (Clock.Time < nextAt) return;
        nextAt = Clock.Time + Clip.Length + Breath;
        Object.Require<ClipPlayer>().Play(Clip);
    }
}
