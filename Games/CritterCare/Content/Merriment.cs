/*
 * Lets the pets cheer in turn while none of them fights. OnUpdate waits for _next, takes the pet
 * that _turn points to, and makes it leap only if it is idle and near the player. One emitter
 * serves them all and is moved above the pet before it emits.
 */
namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>In peace the pets around the player play: one after the other leaps for joy, and hearts rise from it.</summary>
internal sealed class Merriment : Component
{
    private const float Between = .55f, Near = 3.4f, Height = 2.35f;

    private static readonly ParticleStyle Hearts = new()
    {
        Mesh = Treasure.Heart, Colours = [Palette.Pink, Palette.Red], Size = .55f, SizeSpread = .2f, Speed = 1.6f, Spread = 35, Gravity = -.6f,
        Life = .9f, Spin = 0, Glow = .5f,
    };

    private readonly Particles _hearts = new() { Style = Hearts };
    private float _next;
    private int _turn;

    public required Transform Walker { get; init; }
    public required Inhabitants Field { get; init; }

    protected override void OnCreated() => Object.Add(new SceneObject("Hearts", angles: new(-90, 0, 0)) { _hearts });

    protected override void OnUpdate()
    {
        if (Clock.Time < _next || Field.Pets.Count == 0 || Field.Pets.Exists(static pet => pet.IsFighting)) return;
        // Set before the pet is tested, so one that is busy or far away uses up its turn. The
        // check for an empty list above also keeps the remainder below from dividing by zero.
        _next = Clock.Time + Between;
        var pet = Field.Pets[_turn++ % Field.Pets.Count];
        if (pet._animator.StateOf() != "Idle" || Vector3.Distance(pet.Transform.Position, Walker.Position) > Near) return;
        pet._animator.Trigger(Critters.Cheer);
        _hearts.Transform.Position = pet.Transform.Position + Vector3.UnitY * Height;
        _hearts.Emit(2);
    }
}
