namespace Quandrel.BoltTwist.Content;

using Quandrel.Runtime;

/// <summary>Hanging planks can cover all free holes. Then the key that begins the board anew beckons, and a word says why.</summary>
internal sealed class DeadEnd : Component
{
    /// <summary>A plank that swings uncovers the hole again.</summary>
    private const float Patience = 2.5f;

    private const float BeatsPerSecond = 1.2f, Strength = .12f;

    private float shut;

    public required BoltTwistEngine Engine { get; init; }
    public required FreeDoor Door { get; init; }
    public required Transform Again { get; init; }
    public required SceneObject Word { get; init; }

    protected override void OnUpdate()
    {
        shut = !Door.IsOpen && IsShut() ? shut + Clock.Delta : 0;
        bool beckons = shut > Patience;
        if (!beckons && !Word.IsActive) return;
        Word.SetActive(beckons);
        Again.LocalScale = new(beckons ? 1 + Strength * MathF.Sin(Clock.Time * BeatsPerSecond * MathF.Tau) : 1);
    }

    private bool IsShut()
    {
        bool isHeld = false;
        foreach (var hole in Engine.Holes)
        {
            if (Openings.IsFree(Engine, hole)) return false;
            isHeld |= hole.MyPlank != null && hole.MyPlank.HeldBy > 0;
        }

        return isHeld;
    }
}
