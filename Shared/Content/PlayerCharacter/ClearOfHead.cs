namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.PlayerCharacter;

/// <summary>
/// Keeps the guiding arrow where it is seen whole: farther off when it points away from the viewer, behind head and hat. While the player
/// rests, the view is close and there is none; nor where another mark tells him what to do.
/// </summary>
public sealed class ClearOfHead : Component
{
    private const float Near = 2.15f, Far = 3.2f, Size = .9f, SharePerSecond = 8;

    private PlayerCharacterEngine? player;
    private float size = Size;

    public bool StandsBack { get; set; }

    protected override void OnLateUpdate()
    {
        if (player == null) player = Scenes.Find<PlayerCharacterEngine>();
        var camera = OutputCamera.Main;
        if (player == null || camera == null) return;
        Vector3 way = Transform.Parent!.Forward, view = camera.Transform.Forward;
        float away = Vector2.Dot(Vector2.Normalize(new(way.X, way.Z)), Vector2.Normalize(new(view.X, view.Z)));
        Transform.LocalPosition = new(0, 0, Near + (Far - Near) * Math.Max(away, 0));
        size += ((player.IsResting || StandsBack ? 0 : Size) - size) * Clock.Share(SharePerSecond);
        Transform.LocalScale = new(size < .01f ? 0 : size);
    }
}
