namespace Quandrel.Shared.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Joystick;

/// <summary>
/// A stick that nobody holds is only hinted at, and one that is held is seen through: there is a world behind it. Whoever knows how to walk is taught
/// again only if he hesitates.
/// </summary>
public sealed class RestingStick : Component
{
    /// <summary>By this name one knows whether somebody has been told how to walk.</summary>
    public const string Lesson = "Walking";

    /// <summary>How much of it is seen while it is held.</summary>
    internal const float Held = .6f;

    private const float Hinted = .3f, Seconds = .25f, Patience = 10;

    private float waited;
    private bool isKnown;

    public required JoystickBehaviour Stick { get; init; }
    public required CanvasGroup Face { get; init; }

    /// <summary>Shown to a new player, who has to see it.</summary>
    public required SceneObject Tutorial { get; init; }

    /// <summary>What moves in the lesson.</summary>
    public required GuidingHand Guide { get; init; }
    public required SceneObject Finger { get; init; }

    public bool IsTeaching => Tutorial.IsActive && waited >= Patience;

    protected override void OnStarted()
    {
        isKnown = Told.Knows(Lesson);
        waited = isKnown ? 0 : Patience;
        if (isKnown) Face.Alpha = Hinted;
    }

    protected override void OnUpdate()
    {
        if (Stick.Enabled && Tutorial.IsActive) waited += Clock.Delta;
        if (Stick.IsHeld && !isKnown)
        {
            isKnown = true;
            Told.Note(Lesson);
        }

        Guide.Enabled = IsTeaching;
        Finger.SetActive(IsTeaching);
        float wanted = IsTeaching ? 1 : Stick.IsHeld ? Held : Hinted, step = Clock.Delta / Seconds;
        Face.Alpha += Math.Clamp(wanted - Face.Alpha, -step, step);
    }
}
