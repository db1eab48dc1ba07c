namespace Quandrel.RailFrenzy.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Lets the steam leave the chimney on the far side of the engine, and never before a face.</summary>
internal sealed class SteamAside : Component
{
    private const float Lean = 52;

    protected override void OnUpdate() => Transform.LocalAngles =
        new(0, 0, -MathF.CopySign(Lean, Vector3.Dot(Transform.Parent!.Right, Stage.Current.Camera.Forward)));
}
