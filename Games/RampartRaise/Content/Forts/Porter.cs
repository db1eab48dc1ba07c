namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Carries his bricks on the far side of his head, as we see him: they hide neither his face nor whoever stands behind him. However many he has,
/// they don't grow into the sky: the more, the flatter.
/// </summary>
public sealed class Porter : Component
{
    /// <summary>From his soles to the lowest of them: the uppermost look out over his cap.</summary>
    public const float Height = 1;

    private const float Tallest = .58f, Pace = 9, Beyond = .54f;

    /// <summary>Arms out like a tightrope walker's: raised to the bricks, they would lie over his face.</summary>
    private static readonly Clip Balance = new Clip("Balance", .8f, loops: true)
        .Turn("Arm.L", [(0, new(0, 0, -52)), (.5f, new(0, 0, -74)), (1, new(0, 0, -52))])
        .Turn("Arm.R", [(0, new(0, 0, 74)), (.5f, new(0, 0, 52)), (1, new(0, 0, 74))]);

    /// <summary>Over whatever his legs do.</summary>
    public static readonly StateTable Hands = new StateTable().Add("Free").Add("Hold", Balance)
        .Go("Free", "Hold", When.On("carrying")).Go("Hold", "Free", When.Off("carrying"));

    public required RampartRaiseCharacter Fighter { get; init; }

    /// <summary>What the stack grows on.</summary>
    public required Transform Top { get; init; }

    protected override void OnUpdate()
    {
        int count = Fighter._liftables.Count;
        Fighter._animator.Set("carrying", count > 0 && Fighter.Alive);
        float high = (count + Fighter._stackRows - 1) / Fighter._stackRows * Fighter._stackOffset;
        Top.LocalScale = new(1, Top.LocalScale.Y.Nearing(MathF.Min(1, Tallest / MathF.Max(high, Tallest)), Pace), 1);
        var away = Vector3.Normalize(Stage.Current.Camera.Forward with { Y = 0 });
        Top.LocalPosition = Top.Parent!.ToLocalDirection(away) * Beyond + Vector3.UnitY * Height;
    }
}
