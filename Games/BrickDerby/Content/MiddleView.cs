namespace Quandrel.BrickDerby;

using Quandrel.Runtime;

/// <summary>
/// What the camera follows: it goes only a part of the player's way to the side, so that all three rockets stay in the picture; he always does.
/// </summary>
public sealed class MiddleView : Component
{
    private const float Share = .58f, Most = .95f;

    public required Transform Player { get; init; }

    protected override void OnUpdate()
    {
        var place = Player.Position;
        Transform.Position = place with { X = Math.Clamp(place.X * Share, place.X - Most, place.X + Most) };
    }
}
