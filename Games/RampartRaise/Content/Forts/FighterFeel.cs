namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>An arrow is felt: a flash, stars, a thud, and for the player a jolt of the whole picture.</summary>
public sealed class FighterFeel : Component
{
    private const float FlashSeconds = .2f, Flash = .06f, FearSeconds = 1.6f, Chest = .8f;

    /// <summary>The flash is behind him, or it would hide whom it strikes.</summary>
    private const float Beyond = .9f;

    private static readonly ParticleStyle Stars = new()
    {
        Mesh = Treasure.StarShape, Colours = [Palette.Yellow, Palette.White, Palette.Orange], Size = .16f, Speed = 4, Spread = 70, Gravity = 10,
        Life = .6f, Radius = .2f,
        Glow = .5f, Spin = 400,
    };

    private static readonly Template Blow = new(static () => new("Blow")
    {
        new Particles { Style = Stars, Burst = 8, IsPassing = true }, SeaEffects.Heard(SoundBook.Punch, .8f), Strike.Flash(1),
    });

    private readonly ImpulseSource _jolt = new() { Strength = new(.06f, -.12f, 0), Seconds = .3f };

    private RampartRaiseEngine? _engine;
    private float _afraidUntil;

    public required RampartRaiseCharacter Fighter { get; init; }
    public required Coat Coat { get; init; }

    protected override void OnStarted()
    {
        _engine = Scenes.Find<RampartRaiseEngine>();
        Object.Add(_jolt);
        Coat.Object.Add(new Gasping { IsAfraid = IsAfraid });
        Fighter.WasHit += Feel;
    }

    private bool IsAfraid() => Fighter.Alive && (Clock.Time < _afraidUntil || (Fighter.IsNPC && IsCaught()));

    /// <summary>A rival in a ring that isn't his knows what comes: smiling, he would look as if nothing could happen to him.</summary>
    private bool IsCaught()
    {
        if (_engine == null || _engine.HasEnded) return false;
        foreach (var fort in _engine.LevelForts)
            if (fort != null && fort.Id != Fighter.Id && BattleNews.Covers(fort, Transform.Position)) return true;
        return false;
    }

    private void Feel()
    {
        var away = Vector3.Normalize(Stage.Current.Camera.Forward with { Y = 0 });
        Blow.Create(Coat.Transform.Position + away * Beyond + new Vector3(0, Chest, 0), Quaternion.Identity);
        _afraidUntil = Clock.Time + FearSeconds;
        Coat.Flash = Flash;
        Coat.TweenFlash(0, FlashSeconds);
        if (!Fighter.IsNPC) _jolt.Shake();
    }
}
