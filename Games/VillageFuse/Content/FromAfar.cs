namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Hides a sign while the camera is with somebody, whose face it would hide, and where the edge of the picture would cut it.</summary>
internal sealed class FromAfar : Component
{
    private const float Nearest = 14.4f, Pace = 9, Edge = .07f;

    private float size = 1;

    protected override void OnLateUpdate()
    {
        bool isAfar = Vector3.Distance(Stage.Current.Camera.Position, Transform.Position) > Nearest;
        size = size.Nearing(isAfar && !IsCut() ? 1 : 0, Pace);
        Transform.LocalScale = new(size);
    }

    private bool IsCut()
    {
        float seen = Stage.Current.CurvedScreenPoint(Transform.Position).X, beside = GameView.Width * Edge - GameView.Beside;
        return seen < beside || seen > GameView.Width - beside;
    }
}
