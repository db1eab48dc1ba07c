namespace Quandrel.FuseSprint.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.FuseSprint.Character;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// Gives a runner life: who waits looks at the row that comes, who runs leans into his way, and two who become one look at
/// each other.
/// </summary>
internal sealed class RunnerFeel : Component
{
    /// <summary>Set while both his hands hold the blaster.</summary>
    public const string Aims = "Aims";

    private const float PerSecond = 12, LeanPerSpeed = 3.2f, MostLean = 20, Glance = 105, TowardsRow = 180;

    public required RunnerCharacter Runner { get; init; }
    public required Transform Figure { get; init; }
    public required Transform Neck { get; init; }
    public required Animator Moves { get; init; }

    /// <summary>Around whoever waits; he takes up his blaster when he runs along: nobody shall take him for a foe.</summary>
    public required SceneObject Ring { get; init; }
    public required SceneObject Blaster { get; init; }

    /// <summary>Who has joined, or has become more, looks whether we have seen it.</summary>
    public required GlancesBack Pride { get; init; }

    /// <summary>Between two looks over the shoulder: a row of backs tells nobody how much fun this is.</summary>
    private const float Between = .9f, Spread = .7f;

    /// <summary>From so far on he shrinks, and what is left of him inside the other.</summary>
    private const float Arm = .75f, Least = .3f;

    private CharacterEngine? row;
    private Vector3 size;
    private float nextGlance, lastX, lean, heading, glance, stature = 1;
    private bool isNew = true, isMelting, isSorry;

    protected override void OnStarted() => (row, size) = (Scenes.Find<CharacterEngine>(), Figure.LocalScale);

    protected override void OnLateUpdate()
    {
        bool isRunning = Moves.IsOn("moving") && !Runner.HasDied;
        bool isCalling = Moves.IsOn("Calling");
        if (isCalling && isRunning)
        {
            Moves.Set("Calling", isCalling = false);
            Moves.Set("Glad", true);
            Pride.Glance();
        }

        if (isRunning && Clock.Time > nextGlance)
        {
            nextGlance = Clock.Time + Between + Spread * MathF.Abs(lastX * 1.7f % 1);
            Pride.Glance();
        }

        Ring.SetActive(isCalling && !Runner.HasDied);
        Blaster.SetActive(!isCalling && !IsGiant);       // he needs none
        Moves.Set(Aims, isRunning && !IsGiant);
        stature = stature.Nearing(FindStature(), PerSecond);
        Figure.LocalScale = size * stature;
        float x = Runner.Transform.Position.X, speed = (x - lastX) / MathF.Max(Clock.Delta, 1e-4f);
        lastX = x;
        float goal = isRunning || HasWon ? 0 : TowardsRow;
        heading = isNew ? goal : heading.Nearing(goal, PerSecond);
        lean = lean.Nearing(isRunning ? Math.Clamp(-speed * LeanPerSpeed, -MostLean, MostLean) : 0, PerSecond);
        int partner = SideOfPartner();
        if (isMelting && partner == 0 && isRunning) Pride.Glance();
        isMelting = partner != 0;
        glance = glance.Nearing(partner * Glance, PerSecond);
        isNew = false;
        if (Runner.HasDied)
        {
            if (!isSorry) Faces.Frighten(Figure.Object, 0, .01f);
            isSorry = true;
            return;
        }

        Figure.LocalAngles = new(0, heading, lean);
        Neck.LocalAngles = new(0, glance, 0);
    }

    /// <summary>Who slides into another one is the smaller the nearer he is: two heads in one are no sight.</summary>
    private float FindStature() => Runner.Transform.Parent?.Object.Get<RunnerCharacter>() is { } taker
        ? Math.Clamp(Runner.Transform.LocalPosition.Length() / Arm, Least, 1) / taker.Transform.LocalScale.X : 1;

    private bool IsGiant => row != null && row.FinalRunner == Runner;

    private bool HasWon => IsGiant && row!.IsLevelEnd;

    /// <summary>Where the one is with whom he melts: -1 is left, 0 is nowhere.</summary>
    private int SideOfPartner()
    {
        if (Runner.Object.Parent is var above && above != null && above.Get<RunnerCharacter>() != null)
            return Runner.Transform.LocalPosition.X > 0 ? -1 : 1;
        foreach (var child in Runner.Object.Children)
            if (child.Get<RunnerCharacter>() != null) return child.Transform.LocalPosition.X > 0 ? 1 : -1;
        return 0;
    }
}
