/*
 * Keeps a pet walking on the spot near the pole while the tower turns, lets it sink after the
 * friend, and reads the ball's state to stop it, make it happy or hang it beside the friend.
 */
namespace Quandrel.PileDelve.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>A pet that walks behind the friend, comes down a moment after him, and is as glad as he is.</summary>
public sealed class Companion : Component
{
    private const float Size = 0.86f, Lane = 1.06f, Aside = 0.7f, Heading = 118, Following = 11;

    public required PileDelveEngine Engine { get; init; }
    public required Animator Moves { get; init; }

    private float height;
    private bool isHappy;

    public static SceneObject Build(PetKind kind, PileDelveEngine engine)
    {
        var pet = Pet.Create(kind);
        var moves = new Animator(PetClips.Moves);
        pet.Add(moves);
        pet.Add(new Companion { Engine = engine, Moves = moves });
        pet.Transform.LocalScale = new(Size);
        return pet;
    }

    protected override void OnStarted()
    {
        float speed = Engine._stack._defaultRotateSpeed, side = speed < 0 ? 1 : -1;
        height = Engine._player.Position.Y;
        // The root keeps it on its lane: 0.7 aside on a radius of 1.06 leaves z at about -0.80.
        Transform.Position = new(side * Aside, height, -MathF.Sqrt(Lane * Lane - Aside * Aside));
        Transform.LocalAngles = new(0, -side * Heading, 0);
        // Turning speed becomes ground speed, 48 degrees a second giving about 0.89 units, and is
        // divided by the stride of the scaled pet so that its feet do not slide.
        Moves.Set("Pace", MathF.Abs(speed) * Lane * MathF.PI / 180 / (PetClips.WalkSpeed * Size));
        Moves.Set("moving", true);
    }

    protected override void OnLateUpdate()
    {
        height = height.Nearing(Engine._player.Position.Y, Following);
        Transform.Position = Transform.Position with { Y = height };
        var ball = Engine._ball;
        bool hasWon = ball._victoryEffect.ActiveSelf, isLost = !ball.Object.ActiveSelf;
        if (hasWon || isLost) Moves.Set("moving", false);
        if (isLost) Object.SetParent(Engine._player.Object.Parent!);     // both are carried round with the tower
        // The victory effect stays active for many frames; isHappy lets the trigger fire on the
        // first one only.
        if (hasWon && !isHappy) Moves.Trigger("Happy");
        isHappy = hasWon;
    }
}
