namespace Quandrel.OlderHome;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using global::Home;

/// <summary>Who walks in the home, and the cameras that look at it.</summary>
internal static class HomeViews
{
    private static readonly Vector3 Start = new(0, 0, -5);

    /// <summary>Sets what the grid wants to know of them.</summary>
    public static IEnumerable<SceneObject> Build(GridManager grid)
    {
        var player = OlderPlayer.Build(Start, heading: 180);
        grid.player = player.Require<PlayerController>();
        var stick = OlderPlayer.Stick();
        grid.moveJoystick = stick.Require<Joysticks>().Move;
        yield return player;
        yield return stick;
        yield return OlderPlayer.Camera(height: 36, distance: 21.6f, fieldOfView: 28);
    }
}
