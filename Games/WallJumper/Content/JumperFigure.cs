/*
 * Puts the jumper together and wires his parts to each other. The outer object carries the body,
 * the collider and the game logic; its child "Look" carries the figure and JumperFeel, which tilts
 * and squashes that child without turning the collider. Build hangs the wall point into the camera
 * rig as well, so calling it changes the rig. Puppet makes the bare figure, posed once, and can be
 * used without the rest.
 */
namespace Quandrel.WallJumping;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Who climbs, with a plunger in each hand, and everything that flies when he leaps, lands or is stung.</summary>
public static class JumperFigure
{
    private const float Scale = 1.22f, Middle = .72f;

    private static readonly Vector3 Force = new(5.5f, 11, 0), Body = new(.56f, .84f, .56f);

    /// <summary>
    /// Shared by the dust that JumperFeel emits on landing and by the puff handed to the jumper as
    /// his effect.
    /// </summary>
    private static readonly ParticleStyle Dust = new()
    {
        Mesh = Diner.Puff, Size = .2f, SizeSpread = .5f, Speed = 2.6f, Spread = 70, Gravity = -1, Drag = .95f, Life = .45f,
        Radius = .2f, Growth = 1.5f,
        Glow = .5f,
    };

    private static readonly ParticleStyle Spikes = new()
    {
        Mesh = Play.SpikeCone, Size = .42f, SizeSpread = .5f, Speed = 7, Spread = 180, Gravity = 14, Life = .9f, Radius = .3f, Spin = 700,
        Colours = [Palette.Harm, Palette.HarmLight, 0x63CF6E],
    };

    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Treasure.StarShape, Size = .42f, Speed = 4.5f, Spread = 180, Gravity = 3, Drag = .6f, Life = .9f, Radius = .3f, Glow = .4f,
    };

    public static SceneObject Build(Vector3 place, float hold, Transform cameraParent, SceneObject lost, Label high)
    {
        var coat = new Coat();
        // Kinematic at first, as he begins hanging. The locks keep him upright and in the plane of
        // the alley; JumperFeel does the visible turning.
        var body = new Quandrel.Runtime.Body { IsKinematic = true, Locked = Axes.Turn | Axes.MoveZ, Bounce = .1f };
        // As a child of the rig it rises with the view, always hold to the right of its middle.
        var wallPoint = new SceneObject("Wall Point", new Vector3(hold, 0, 0));
        cameraParent.Object.Add(wallPoint);
        var jumper = new global::WallJumper
        {
            _jumpForce = Force, _rb = body, _wallPoint = wallPoint.Transform, _camereParent = cameraParent, _characterRend = coat,
            _jumpEffect = new(Puff),
        };
        // Faces the left wall, as JumperFeel also assumes with its first facing of -1.
        SceneObject puppet = Puppet(facing: -1);
        foreach (string part in (string[])["Eyes", "Mouth"])        // whoever turns red keeps his face
            puppet.Find("Rig/Hips/Neck/Head/" + part)!.Add(new Coat());
        // The same instances go into the tree below and to JumperFeel, which emits from them.
        Particles dust = new() { Style = Dust }, spikes = new() { Style = Spikes }, stars = new() { Style = Stars };
        var jolt = new ImpulseSource { Strength = new(.05f, -.1f, 0), Seconds = .3f };
        var source = new SoundSource();
        var trail = new Trail { Width = .75f, Time = .5f, Colour = Rgba.White.Fade(.75f) };
        return new SceneObject("Jumper", place, layer: Layers.Player)
        {
            jumper, body, new BoxCollider { Size = Body }, source,
            new SceneObject("Look")
            {
                coat, puppet, jolt,
                new JumperFeel
                {
                    Jumper = jumper, Body = body, Pose = new(puppet), Dust = dust, Spikes = spikes, Stars = stars, Jolt = jolt, Source = source,
                    Trail = trail, Lost = lost, High = high,
                },
            },
            new SceneObject("Trail") { trail }, new SceneObject("Dust", Vector3.Zero, angles: new(0, 0, 0)) { dust },
            new SceneObject("Sting") { spikes, stars },
        };
    }

    /// <summary>The figure itself; its middle is its place.</summary>
    /// <param name="facing">-1 for the left wall, 1 for the right one.</param>
    public static SceneObject Puppet(int facing)
    {
        var figure = Figure.Create(Outfit.Player);
        // Lowers the figure by .72 * 1.22, about .88, so that its middle rather than its feet lies
        // at the origin, around which it is turned.
        figure.Transform.LocalPosition = new(0, -Middle * Scale, 0);
        figure.Transform.LocalScale = new(Scale);
        foreach (string side in (string[])["L", "R"])
            figure.Find("Rig/Hips/Arm." + side)!.Add(new SceneObject("Plunger",
                new Transform { LocalPosition = new(0, -.25f, 0), LocalScale = new(.8f, .62f, .8f) })
            {
                AlleyMeshes.Plunger.Drawn(),
            });
        Faces.Frighten(figure, 0, 0, Faces.Tongue);
        // Must come after the plungers are added, since JumperPose looks them up by path when it
        // is made. This one only sets the first pose; Build makes another for JumperFeel.
        new JumperPose(figure).Show(facing, air: 0, flail: 0, time: 0);
        return figure;
    }

    /// <summary>
    /// Passed as a method, not as an object, so each call makes a fresh puff.
    /// </summary>
    private static SceneObject Puff() => new("Puff") { new Particles { Style = Dust, Burst = 9, IsPassing = true } };
}
