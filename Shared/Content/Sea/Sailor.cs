namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Dresses somebody at sea, gives him a ring while he swims and a paddle while he rows, and turns him so that his face is seen.
/// </summary>
public sealed class Sailor : Component
{
    /// <summary>Coats of skin and hair for each head.</summary>
    private const int Shades = 3;

    private const float TurnSpeed = 7, PopSpeed = 8, Aside = 35, Profile = 125;

    /// <summary>Whoever is so near belongs to the same crew.</summary>
    private const float Aboard = 5.5f;

    /// <summary>How far he lifts his face to us: from above one would see nothing but hats.</summary>
    private const float LooksUp = .75f;

    /// <summary>Below the water, and so high up to his neck, where a ring floats while he is still coming up.</summary>
    private const float Sunk = .05f, Neck = .4f;

    private string state = "";
    private float heading, glance;
    private bool isCaptain;
    private Joint head;

    /// <summary>What he looks like.</summary>
    public int Number { get; private set; }

    /// <summary>Whether he wears the player's own clothes, and stands where others sit. That may change.</summary>
    public required Func<bool> IsCaptain { get; init; }

    public required Animator Animator { get; init; }
    public required SceneObject Figure { get; init; }
    public required Transform Ring { get; init; }
    public required Transform Paddle { get; init; }

    protected override void OnStarted()
    {
        Number = Dice.Next(Shades) * Sailors.Styles + World.Current.Get<Dealt>().Count++ % Sailors.Styles;
        TakeRank(IsCaptain());
        glance = (Number % 5 - 2) * Aside / 2;
        heading = 180 + glance;
    }

    protected override void OnUpdate()
    {
        if (IsCaptain() != isCaptain) TakeRank(!isCaptain);
        bool swam = state == "Afloat";
        state = Animator.StateOf();
        if (swam && state != "Afloat") DifferFromCrew();
        Pop(Ring, state == "Afloat");
        Ring.LocalPosition = Ring.LocalPosition with { Y = Math.Clamp(-Transform.Position.Y, 0, Neck) - Sunk };
        Pop(Paddle, state == "Rowing");
        float turn = (GetWantedHeading() - heading) % 360;
        heading += (turn > 180 ? turn - 360 : turn < -180 ? turn + 360 : turn) * Clock.Share(TurnSpeed);
        Figure.Transform.Rotation = Angles3.ToRotation(0, heading, 0);
    }

    protected override void OnLateUpdate()
    {
        if (head.Part == null) head = new() { Part = Figure.FindDeep("Head")!.Transform };
        head.Face(Stage.Current.Camera.Position, state is "Flying" or "" ? 0 : LooksUp);
    }

    /// <summary>Whoever climbs aboard puts on something else if his head is already to be seen there.</summary>
    private void DifferFromCrew()
    {
        if (isCaptain) return;
        var crew = Scenes.FindAll<Sailor>().FindAll(other => other != this && !other.isCaptain && other.state != "Afloat"
            && Vector3.Distance(other.Transform.Position, Transform.Position) < Aboard);
        for (int i = 0; i < Sailors.Styles && crew.Exists(other => other.Number % Sailors.Styles == Number % Sailors.Styles); i++) Number++;
        TakeRank(false);
    }

    private void TakeRank(bool captain)
    {
        isCaptain = captain;
        Sailors.Dress(Figure, captain ? Art.Outfit.Player : Sailors.Crew(Number), !captain);
        Animator.Set("Captain", captain);
    }

    private static void Pop(Transform thing, bool isShown)
    {
        float size = thing.LocalScale.X, wanted = isShown ? 1 : 0;
        if (size != wanted) thing.LocalScale =
            new(isShown ? MathF.Min(1, size + PopSpeed * Clock.Delta) : MathF.Max(0, size - PopSpeed * Clock.Delta));
    }

    /// <summary>Degrees from world z; 180 looks at the camera. One rows as well forwards as backwards.</summary>
    private float GetWantedHeading()
    {
        float course = Transform.Angles.Y;
        course = course > 180 ? course - 360 : course;
        return state switch
        {
            "Rowing" => MathF.Abs(course) < 90 ? course + 180 : course,
            "Steering" => MathF.CopySign(MathF.Max(MathF.Abs(course), Profile), course),
            _ => 180 + glance,
        };
    }

    /// <summary>Whoever comes next has another head than those before him: they sit side by side.</summary>
    private sealed class Dealt
    {
        public int Count { get; set; }
    }
}
