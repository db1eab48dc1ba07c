namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Pins that see a racer of their lane coming with his blaster throw up their arms and hop about, as far as pins can: row after row, and all sway the
/// same way, or they would stick in one another. Who is hit flies up over their heads and comes down again, unless it was the last time; the others
/// jump with fright.
/// </summary>
internal sealed class Fright : Component
{
    private const float Sees = 13, Height = .5f, Pace = 8.5f, Later = .9f, Sways = 9;

    /// <summary>How high the one that is hit flies, how long, and how far it leans over; and how high the others jump.</summary>
    private const float Throw = 2.3f, ThrowSeconds = .95f, Tilt = 46, Startle = .4f, StartleSeconds = .4f;

    private readonly Dictionary<BreakableTarget, float> struck = [];
    private Transform? racer;
    private bool isAfraid;
    private float last = float.MinValue;

    public required ShootZone Zone { get; init; }

    protected override void OnStarted()
    {
        racer = Scenes.FindAll<BlasterRallyCharacter>().Find(racer => racer._idIndex == Zone.IdIndex)?.Transform;
        foreach (var pin in Object.GetAllInChildren<BreakableTarget>())
            pin.WasHit += _ => Toss(pin);
    }

    private void Toss(BreakableTarget pin)
    {
        Fear();
        struck[pin] = last = Clock.Time;
        Blow.Show(pin.Transform.Position);
    }

    /// <summary>After whatever else moves the pins.</summary>
    protected override void OnLateUpdate()
    {
        if (racer is null || !Zone.IsAlive) return;
        if (!isAfraid)
        {
            if (Zone.Targets[0].Transform.Position.Z - racer.Position.Z > Sees) return;
            Fear();
        }

        float startled = Startle * Arc(last, StartleSeconds), sway = Sways * MathF.Sin(Clock.Time * Pace / 2);
        foreach (var pin in Zone.Targets)
        {
            var place = pin.Transform.Position;
            float beat = Clock.Time * Pace + place.Z * Later;
            float thrown = struck.TryGetValue(pin, out float since) ? Arc(since, ThrowSeconds) : 0;
            float hop = MathF.Max(Height * MathF.Max(0, MathF.Sin(beat)), MathF.Max(startled, Throw * thrown));
            pin._model.LocalPosition = pin._model.LocalPosition with { Y = hop };
            pin._model.LocalRotation = Angles3.ToRotation(0, 0, sway - Tilt * thrown);      // all to the right, or their heads would meet
        }
    }

    private void Fear()
    {
        if (isAfraid) return;
        isAfraid = true;
        foreach (var pin in Zone.Targets) pin._animator.Trigger("Receive Left Punch");
    }

    /// <summary>Up and down again, 0..1..0.</summary>
    private static float Arc(float since, float seconds)
    {
        float way = (Clock.Time - since) / seconds;
        return way is > 0 and < 1 ? 4 * way * (1 - way) : 0;
    }
}
