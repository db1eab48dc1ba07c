namespace Quandrel.BrickDerby;

using System.Numerics;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// On the ground a rival is shown a little beside his way when it leads past the player, or along the edge of the picture: no helmet runs into
/// the other, and no face is cut.
/// </summary>
internal sealed class MakesRoom : Component
{
    private const float PerSecond = 6, Apart = 1.9f, Deep = 4.2f, Most = 1.3f, HalfAHelmet = 1.02f;

    private float[] heights = [];
    private Transform? player;
    private float aside;

    public required BrickDerbyCharacter Racer { get; init; }

    /// <summary>All that is seen of him; what he touches stays on his way.</summary>
    public required SceneObject[] Shown { get; init; }

    protected override void OnStarted()
    {
        heights = Array.ConvertAll(Shown, static part => part.Transform.LocalPosition.Y);
        player = Scenes.FindAll<BrickDerbyCharacter>().Find(static racer => !racer.IsNPC)?.Transform;
    }

    protected override void OnLateUpdate()
    {
        if (player == null) return;
        var (right, deep) = GivesView.Picture;
        var way = Transform.Position - player.Position;
        float across = Vector3.Dot(way, right), side = MathF.Abs(across) > .3f || aside == 0 ? MathF.Sign(across) : MathF.Sign(aside);
        float near = Math.Clamp(2 * (1 - MathF.Abs(Vector3.Dot(way, deep)) / Deep), 0, 1);
        bool isOnGround = Transform.Position.Y < Moon.Rise / 2;
        aside = aside.Nearing(isOnGround ? KeepInPicture(side * Math.Clamp(Apart * near - across * side, 0, Most)) : 0, PerSecond);
        for (int i = 0; i < Shown.Length; i++)
            Shown[i].Transform.LocalPosition = Transform.ToLocalDirection(right * aside) + new Vector3(0, heights[i], 0);
    }

    /// <summary>No edge cuts his face, as far as he can come in.</summary>
    private float KeepInPicture(float shift)
    {
        var eye = Stage.Current.Camera;
        var way = Transform.Position - eye.Position;
        float off = Vector3.Dot(way, eye.Right), deep = Vector3.Dot(way, eye.Forward);
        float room = MathF.Max(0, deep * MathF.Tan(eye.FieldOfView * MathF.PI / 360) * GameView.Width / GameView.Height - HalfAHelmet);
        return Math.Clamp(Math.Clamp(off + shift, -room, room) - off, -Most, Most);
    }
}
