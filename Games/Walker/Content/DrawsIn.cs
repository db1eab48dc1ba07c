namespace Quandrel.Walker;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Belongs on a tail. Once both feet are past it, the sleeper draws it in: behind who walks on it would seem to be his own.</summary>
internal sealed class DrawsIn : Component
{
    private const float Past = .3f, Seconds = .7f;

    /// <summary>Along the dog, away from the way.</summary>
    private static readonly Vector3 Beside = new(0, -86, 0);

    private WalkerCharacter? walker;

    protected override void OnStarted() => walker = Scenes.Find<WalkerCharacter>();

    protected override void OnUpdate()
    {
        if (walker == null || MathF.Min(walker._leftFoot.Position.Z, walker._rightFoot.Position.Z) < Transform.Position.Z + Past) return;
        Transform.TweenLocalRotate(Beside, Seconds).Ease(Ease.InOutSine);
        Enabled = false;
    }
}
