namespace Quandrel.BoltTwist.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Gives a plank its weight: it sheds snow and draws a band of air when it swings, and thuds into the snow.</summary>
internal sealed class PlankFeel : Component, ICollisionEnter
{
    /// <summary>Toys fall faster than the world's gravity would have it.</summary>
    private const float Weight = 13, Nudge = .8f, Topple = 18, HardLanding = 3;
    private const int Flakes = 16, Lumps = 26;

    /// <summary>How far it gives way to whoever pushes from behind, and how many flakes that costs.</summary>
    private const float Gives = .16f, Twists = 1.6f;
    private const int Trickle = 7;

    private int heldBy = 2;
    private bool hasLanded, wasShaken;

    /// <summary>To which it topples, chosen once: it may cross the middle on its way.</summary>
    private int side;

    public required Plank Plank { get; init; }
    public required Body Body { get; init; }
    public required Particles Snow { get; init; }
    public required Particles Splash { get; init; }
    public required SoundSource Sounds { get; init; }
    public required ImpulseSource Jolt { get; init; }
    public required Trail Swept { get; init; }

    /// <summary>What is seen of it.</summary>
    public required Transform Look { get; init; }

    /// <summary>0 lies, 1 stands on its end.</summary>
    private float Steepness => MathF.Abs(Transform.Right.Y);

    public void OnCollisionEnter(in Impact impact)
    {
        if (hasLanded || impact.Speed < HardLanding || Plank.HeldBy > 0) return;
        hasLanded = true;
        Splash.Object.Transform.Position = impact.Point;
        Splash.Emit(Lumps);
        Sounds.Play(SoundBook.Thud);
        Jolt.Shake();
    }

    protected override void OnPhysicsStep()
    {
        if (Body.IsKinematic) return;
        Body.AddForce(new(0, -Weight * Body.Mass, 0));
        // its end is broad enough to stand on
        if (Plank.HeldBy == 0 && Steepness > .7f) Body.AddTorque(new(0, 0, side * Topple));
    }

    protected override void OnLateUpdate()
    {
        Rattle();
        if (heldBy == Plank.HeldBy) return;
        bool isLoose = Plank.HeldBy < heldBy;
        heldBy = Plank.HeldBy;
        Swept.IsEmitting = heldBy < 2;
        if (!isLoose || heldBy > 1) return;
        Snow.Emit(Flakes);
        Sounds.Play(heldBy == 1 ? SoundBook.Whoosh : SoundBook.Crack);
        Body.Spin += new Vector3(0, 0, Plank.Transform.Position.X > 0 ? -Nudge : Nudge);        // or it might balance on its screw
        if (heldBy > 0) return;
        side = Plank.Transform.Position.X > 0 ? 1 : -1;
        Object.SetLayer(Layers.IgnorePicks);       // nobody can tap what falls, nor is anything hidden by it
    }

    private void Rattle()
    {
        bool isShaken = Plank.HeldBy > 1 && Pushing.Now > 0;
        Look.LocalPosition = new(0, 0, isShaken ? -Pushing.Now * Gives : 0);
        Look.LocalAngles = new(0, 0, isShaken ? Pushing.Aside(Transform.Position.Z * 9) * Twists : 0);
        if (isShaken && !wasShaken) Snow.Emit(Trickle);
        wasShaken = isShaken;
    }
}
