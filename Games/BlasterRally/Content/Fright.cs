namespace Quandrel.BlasterRally.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Pins that see a racer of their lane coming with his blaster throw up their arms and hop about, as far as pins can: row after row, and all sway the
/// same way, or they would stick in one another. When one is hit, all jump with fright.
/// </summary>
internal sealed class Fright : Component
{
    private const float Sees = 13, Height = .5f, Pace = 8.5f, Later = .9f, Sways = 9;

    private const float Startle = .4f, StartleSeconds = .4f, SettleSeconds = .1f;

    private Transform? racer;
    private bool isAfraid;
    private float last = float.MinValue;

    public required ShootZone Zone { get; init; }

    protected override void OnStarted()
    {
        racer = Scenes.FindAll<BlasterRallyCharacter>().Find(racer => racer._idIndex == Zone.IdIndex)?.Transform;
        foreach (var pin in Object.GetAllInChildren<BreakableTarget>())
            pin.WasHit += isLast =>
            {
                Fear();
                last = Clock.Time;
                Blow.Show(pin.Transform.Position);
                if (isLast) Settle(Look(pin));
            };
    }

    private static Transform Look(BreakableTarget pin) => pin._model.Object.Find(Lanes.Hopping)!.Transform;

    /// <summary>Whoever falls is seen where he falls.</summary>
    private static void Settle(Transform look)
    {
        look.TweenLocalMove(Vector3.Zero, SettleSeconds);
        look.TweenLocalRotate(Vector3.Zero, SettleSeconds);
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
            var look = Look(pin);
            look.LocalPosition = new(0, MathF.Max(Height * MathF.Max(0, MathF.Sin(beat)), startled), 0);
            look.LocalAngles = new(0, 0, sway);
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
