namespace Quandrel.MunchSwell.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.MunchSwell.Level.Player;
using Quandrel.Runtime;

/// <summary>Whatever sugar lies about flies into the eater's mouth as he comes by. It feeds nobody: it is the real food that counts.</summary>
internal sealed class Inhaling : Component
{
    private const float Least = .2f;

    private static readonly ParticleStyle Sugar = new()
    {
        Mesh = Play.PlainBall, Colours = [0xFF6F8E, 0xFFC62E, 0x4FC3F0, 0x7FD65A, 0xB388F5, Palette.White], Size = .085f, SizeSpread = .4f,
        Speed = .3f, Spread = 90, Radius = 2.1f, Gravity = 0, Rate = 46, FreeFlight = .08f, Homing = .6f,
    };

    private readonly Particles sugar = new() { Style = Sugar };
    private Vector3 place;

    public required MunchSwellPlayerEngine Eater { get; init; }
    public required MunchSwellPlayerVisual Body { get; init; }

    protected override void OnCreated() => Object.Add(new SceneObject("Sugar", new Vector3(0, .05f, 0)) { sugar });

    protected override void OnUpdate()
    {
        var now = Transform.Position;
        float speed = Vector3.Distance(now, place) / MathF.Max(Clock.Delta, .001f);
        place = now;
        if (Body.CharacterVisual == null) return;       // he has no looks before the first skin is there
        sugar.Attractor = Body.CharacterVisual.EatPoint;
        sugar.IsEmitting = Eater.HasMovedSinceLoad && speed > Least && Scenes.Find<MunchSwell.Level.BossRoom>() == null;
    }
}
