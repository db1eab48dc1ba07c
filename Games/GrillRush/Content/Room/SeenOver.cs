namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>Belongs on the counter: whoever stands close behind it is seen a step farther off, over what lies on it.</summary>
internal sealed class SeenOver : Component
{
    private const float HalfWide = 1.9f, Off = 1.13f;

    private BesideOthers? hero;

    protected override void OnStarted() => hero = Scenes.Find<BesideOthers>();

    protected override void OnUpdate()
    {
        if (hero == null) return;
        var way = hero.Transform.Parent!.Position - Transform.Position;
        if (MathF.Abs(way.X) < HalfWide && way.Z is > 0 and < Off) hero.KeepOff(new(0, 0, Off - way.Z));
    }
}
