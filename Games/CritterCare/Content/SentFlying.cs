/*
 * Throws a beaten creature's Look into the sky on an object of its own. OnCreated subscribes to
 * Entity.Hurt, and the blow that leaves no health makes FlyIfBeaten hang Look under a new Flight
 * object, whose turn, shrinking and jump run side by side for 1.1 seconds. Dust bursts at the
 * start and sparks at the goal, where Flight is destroyed.
 */
namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>
/// The last blow throws a creature over the fields, up into the middle of the picture, until it is a spark in the sky. It looks back at us, aghast.
/// </summary>
public sealed class SentFlying : Component
{
    private const float Seconds = 1.1f, Height = 1.1f, Away = 4, ToTheMiddle = .75f, Small = .6f;
    private const int Dust = 4, Sparks = 16;

    private static readonly ParticleStyle DustStyle = new()
    {
        Mesh = Hamlet.Puff, Pass = DrawPass.Soft, Colours = [new(0xFF, 0xE6, 0xC0, 210)], Size = .55f, Growth = 1.8f, Life = .6f, Speed = 4.5f,
        Spread = 95, Gravity = -.4f, Drag = .9f, Radius = .5f,
    };

    private static readonly ParticleStyle SparkStyle = new()
    {
        Mesh = Treasure.StarShape, Colours = [Palette.Yellow, Palette.White], Size = .6f, Speed = 5, Spread = 180, Gravity = 2, Life = .7f, Glow = 1,
    };

    /// <summary>How it tumbles: chin up, towards us, and over on its side.</summary>
    private static readonly Quaternion Tumbled = Angles3.ToRotation(-24, 165, 32);

    private readonly ImpulseSource _jolt = new() { Strength = new(.05f, -.22f, 0), Seconds = .35f };

    public required Entity Entity { get; init; }
    public required SceneObject Look { get; init; }

    protected override void OnCreated() => Entity.Hurt += FlyIfBeaten;

    private void FlyIfBeaten()
    {
        // Entity lowers _health before it raises Hurt and starts its own Die only afterwards, so
        // this sees what the blow has left, and Look has changed its parent before that shrinking
        // begins.
        if (Entity._health > 0) return;
        Entity.Hurt -= FlyIfBeaten;
        Burst(DustStyle, Dust, Transform.Position + Vector3.UnitY * .4f);
        _jolt.Shake();
        var flight = new SceneObject("Flight", Transform.Position, Transform.Angles);
        Object.Scene!.Add(flight);
        Look.SetParent(flight);
        // With the creature at x 2 and the camera at x 6, aside is 4 * .75 = 3: the flight ends at
        // x 5, still 1 short of the camera.
        float aside = (Stage.Current.Camera.Position.X - Transform.Position.X) * ToTheMiddle;
        var goal = Transform.Position + new Vector3(aside, Height, Away);
        flight.Transform.TweenLocalRotate(Tumbled, Seconds).Ease(Ease.OutQuad);
        flight.Transform.TweenScale(Small, Seconds).Ease(Ease.Linear);
        flight.Transform.TweenJump(goal, Height, Seconds).OnComplete(() =>
        {
            Burst(SparkStyle, Sparks, goal);
            flight.Destroy();
        });
    }

    private void Burst(ParticleStyle style, int number, Vector3 place) =>
        Object.Scene!.Add(new SceneObject("Burst", place) { new Particles { Style = style, Burst = number, IsPassing = true } });
}
