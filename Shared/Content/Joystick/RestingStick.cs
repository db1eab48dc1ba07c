namespace Quandrel.Shared.Content;

using Quandrel.Runtime;
using Quandrel.Shared.Joystick;

/// <summary>A stick that nobody holds is only hinted at: there is a world behind it.</summary>
public sealed class RestingStick : Component
{
    private const float Hinted = .4f, Seconds = .25f;

    public required JoystickBehaviour Stick { get; init; }
    public required CanvasGroup Face { get; init; }

    /// <summary>Shown to a new player, who has to see it.</summary>
    public required SceneObject Tutorial { get; init; }

    protected override void OnUpdate()
    {
        bool isWanted = Stick.IsHeld || Tutorial.ActiveSelf;
        Face.Alpha = Math.Clamp(Face.Alpha + (isWanted ? 1 : -1) * Clock.Delta / Seconds, Hinted, 1);
    }
}
