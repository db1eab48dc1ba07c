namespace Quandrel.Shared.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Joystick;

/// <summary>A stick that nobody holds is only hinted at, and one that is held is seen through: there is a world behind it.</summary>
public sealed class RestingStick : Component
{
    /// <summary>How much of it is seen while it is held.</summary>
    internal const float Held = .6f;

    private const float Hinted = .3f, Seconds = .25f;

    public required JoystickBehaviour Stick { get; init; }
    public required CanvasGroup Face { get; init; }

    /// <summary>Shown to a new player, who has to see it.</summary>
    public required SceneObject Tutorial { get; init; }

    protected override void OnUpdate()
    {
        float wanted = Tutorial.ActiveSelf ? 1 : Stick.IsHeld ? Held : Hinted, step = Clock.Delta / Seconds;
        Face.Alpha += Math.Clamp(wanted - Face.Alpha, -step, step);
    }
}
