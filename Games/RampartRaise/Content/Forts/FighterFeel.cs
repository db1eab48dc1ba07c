namespace Quandrel.RampartRaise.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Followers;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>An arrow is felt: a flash, stars, a thud, and for the player a jolt of the whole picture.</summary>
public sealed class FighterFeel : Component
{
    private const float FlashSeconds = .2f, Flash = .06f, FearSeconds = 1.6f, Aside = 2.9f, Up = 1.3f, Chest = .8f, FallSeconds = .45f;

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
    private bool _isLeft;
    private float _afraidUntil;

    public required RampartRaiseCharacter Fighter { get; init; }
    public required Coat Coat { get; init; }

    protected override void OnStarted()
    {
        _engine = Scenes.Find<RampartRaiseEngine>();
        Object.Add(_jolt);
        Coat.Object.Add(new Gasping { IsAfraid = IsAfraid });
        Fighter.WasHit += Feel;
        Fighter.Dropped += Scatter;
    }

    /// <summary>Also who has lost, once he is on his feet again.</summary>
    private bool IsAfraid() => Fighter.Alive ? Clock.Time < _afraidUntil || (Fighter.IsNPC && IsCaught())
        : Fighter.IsNPC && !Fighter._animator.IsOn("Dead");

    /// <summary>A rival in a ring that isn't his knows what comes: smiling, he would look as if nothing could happen to him.</summary>
    private bool IsCaught()
    {
        if (_engine == null || _engine.HasEnded) return false;
        foreach (var fort in _engine.LevelForts)
            if (fort != null && fort.Id != Fighter.Id && BattleNews.Covers(fort, Transform.Position)) return true;
        return false;
    }

    /// <summary>
    /// Bricks fly to both sides, as we see him: they would fall before his face. They fall from where he is, and are drawn on their way from where
    /// one sees him.
    /// </summary>
    private void Scatter(Liftable piece)
    {
        _isLeft = !_isLeft;
        var right = Stage.Current.Camera.Right * (_isLeft ? -Aside : Aside);
        var aside = SeenPlace.AsideOf(Fighter);
        var shift = (piece.Transform.Position - aside - Transform.Position) * (Fighters.Flings - 1) - aside;
        piece.Transform.Position += shift;
        piece.Model.Position -= shift;
        piece.Model.TweenLocalMove(Vector3.Zero, FallSeconds);
        if (piece.Get<Body>() is { } body) body.Velocity = right with { Y = Up };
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
