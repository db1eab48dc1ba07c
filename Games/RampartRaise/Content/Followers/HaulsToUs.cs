namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// A crowd seen from behind is a heap of caps: who hauls walks backwards as well, and who waits turns round to us. Whoever comes by before him whom
/// they follow keeps to one side, so that he is seen.
/// </summary>
internal sealed class HaulsToUs : Component
{
    /// <summary>Degrees between his face and us at most. Who runs has to look where he goes, and that is away from us as often as not.</summary>
    private const float Running = 64, Waiting = 32, Hauling = 24;

    /// <summary>So far beside him and before him somebody would hide him.</summary>
    private const float Wide = 1.15f, Deep = 2.6f, Behind = -.25f, Soft = .5f, PerSecond = 9, Still = .002f;

    /// <summary>So far over at the other side he no longer comes back to the one that he has chosen.</summary>
    private const float Over = .9f;

    private float aside;

    public required Follower Who { get; init; }
    public required FacesUs Face { get; init; }

    protected override void OnUpdate()
    {
        bool carries = Who._animator.IsOn("Carrying");
        Face.Most = carries ? Hauling : Who._animator.IsOn("moving") ? Running : Waiting;
        if (!FollowersEngine.Exists(out var engine) || engine.PlayerTransform is not { } leader || !engine.JoystickMode) return;
        var way = Transform.Parent!.Position - ClearOfShredder.SeenOf(leader).Position;
        float share = Math.Clamp(MathF.Min(-way.Z - Behind, Deep + way.Z) / Soft, 0, 1);
        float side = aside != 0 && MathF.Abs(way.X) < Over ? MathF.Sign(aside) : way.X < 0 ? -1 : 1;
        aside = aside.Nearing(side * share * MathF.Max(0, Wide - way.X * side), PerSecond);
        if (MathF.Abs(aside) < Still) aside = 0;
        Transform.Position = Transform.Parent.Position + new Vector3(aside, 0, 0);
    }
}
