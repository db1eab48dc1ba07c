/*
 * Gives a hurt fighter one heart at a time while he stands near a fort that bears his own Id. The
 * countdown _rest sets the pace: a hit puts it back to Peace, a heart gained puts it to
 * BetweenHearts, and OnUpdate heals only once it has run out. OnStarted finds the engine, whose
 * forts and whose end decide whether he is healed at all.
 */
namespace Quandrel.RampartRaise.Content;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>Whoever is at home and has not been hit for a while gets well again, heart by heart.</summary>
public sealed class HomeComfort : Component
{
    private const float Near = 4, Peace = 3, BetweenHearts = .8f;

    private static readonly ParticleStyle Hearts = new()
    {
        Mesh = Treasure.Heart, Colours = [Palette.Red, Palette.Pink], Size = .3f, Speed = 1.6f, Spread = 25, Gravity = -.6f,
        Life = .9f, Radius = .25f, Glow = .5f,
    };

    private readonly Particles _hearts = new() { Style = Hearts };
    private readonly SoundSource _source = new();
    private RampartRaiseEngine? _engine;
    private float _rest = Peace;

    public required RampartRaiseCharacter Fighter { get; init; }

    protected override void OnStarted()
    {
        _engine = Scenes.Find<RampartRaiseEngine>();
        Object.Add(_source);
        Object.Add(new SceneObject("Hearts", position: new(0, 1.5f, 0)) { _hearts });
        Fighter.WasHit += () => _rest = Peace;
    }

    protected override void OnUpdate()
    {
        // The count runs on below zero away from home, so whoever comes back after a long peace
        // gets his first heart at once.
        _rest -= Clock.Delta;
        if (_rest > 0 || !Fighter.IsHurt || _engine == null || _engine.HasEnded || !IsHome(_engine)) return;
        _rest = BetweenHearts;
        Fighter.Heal(1);
        _hearts.Emit(2);
        _source.Play(SoundBook.Pop2, .5f);
    }

    private bool IsHome(RampartRaiseEngine engine)
    {
        foreach (var fort in engine.LevelForts)
            if (fort.Id == Fighter.Id && System.Numerics.Vector3.Distance(fort.Transform.Position, Transform.Position) < Near) return true;
        return false;
    }
}
