namespace Quandrel.TimberFell.Content;

using Quandrel.Runtime;

/// <summary>Lifts the number over the mill above whoever sells from behind it, where it would lie on his face.</summary>
internal sealed class OverSeller : Component
{
    public const float Usual = 2.15f;

    private const float High = 3.2f, Aside = 1.7f, Behind = 2.6f, Pace = 8;

    private Transform? hero;

    protected override void OnStarted() => hero = Scenes.FindTagged("Player")?.Transform;

    protected override void OnUpdate()
    {
        if (hero == null) return;
        var way = hero.Position - Transform.Parent!.Position;
        bool isBehind = MathF.Abs(way.X) < Aside && way.Z is > 0 and < Behind;
        Transform.LocalPosition = Transform.LocalPosition with { Y = Transform.LocalPosition.Y.Nearing(isBehind ? High : Usual, Pace) };
    }
}
