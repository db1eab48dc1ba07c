namespace Quandrel.ShardCarve.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// His free hand always holds a slice to his mouth, another one after each bite: at any moment one sees what he is here for. It stays beside his
/// face, as seen in the picture, with its layers towards us.
/// </summary>
internal sealed class Snack : Component
{
    /// <summary>From his lips to the middle of the slice, for each size of his head.</summary>
    private const float Aside = .22f, Below = .09f, Before = .2f;

    /// <summary>So near to straight at us he bites from the side that he has.</summary>
    private const float Undecided = .12f;

    /// <summary>How soon it changes sides, and how it lies in his hand.</summary>
    private const float Pace = 12, Turned = 24, Tipped = 9;

    /// <summary>An arm from its joint to the hand, and how far it stretches.</summary>
    private const float Reach = .29f, Longest = 1.75f;

    /// <summary>Arms hang down at rest.</summary>
    private static readonly Quaternion Hanging = Angles3.ToRotation(-90, 0, 0);

    private readonly SceneObject[] slices = Morsels.Cut();
    private readonly SceneObject held = new("Snack");
    private float side = 1, lean = 1;
    private int shown;

    public required CollectorManager Meal { get; init; }
    public required Transform Lips { get; init; }
    public required Transform Head { get; init; }

    /// <summary>The one without an axe.</summary>
    public required Transform Arm { get; init; }

    /// <summary>The middle of the slice.</summary>
    public Vector3 Place => held.Transform.Position;

    protected override void OnStarted()
    {
        foreach (var slice in slices)
        {
            slice.SetActive(slice == slices[0]);
            held.Add(slice);
        }

        Object.Add(held);
    }

    protected override void OnLateUpdate()
    {
        if (Meal.Swallowed != shown)
        {
            slices[shown % slices.Length].SetActive(false);
            shown = Meal.Swallowed;
            slices[shown % slices.Length].SetActive(true);
        }

        var view = Stage.Current.Camera.Forward;
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitY, view));
        float size = Head.Scale.Y, aside = Vector3.Dot(Head.Forward, right);
        if (MathF.Abs(aside) > Undecided) side = MathF.Sign(aside);
        lean = lean.Nearing(side, Pace);
        held.Transform.LocalScale = new(size);
        held.Transform.Position = Lips.Position + (right * (lean * Aside) - Vector3.UnitY * Below - view * Before) * size;
        held.Transform.Rotation = Angles3.Look(view with { Y = 0 }) * Angles3.ToRotation(0, lean * Turned, -lean * Tipped);
        Hold(size);
    }

    private void Hold(float size)
    {
        var way = Place - Arm.Position;
        Arm.Rotation = Angles3.Look(way) * Hanging;
        Arm.LocalScale = new(1, MathF.Min(way.Length() / (Reach * size), Longest), 1);
    }
}
