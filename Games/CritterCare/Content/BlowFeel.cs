namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Lets a blow be seen and heard: stars, dust, and what the one who was hit thinks of it.</summary>
public sealed class BlowFeel : Component
{
    private const int Stars = 4, LastStars = 16, Puffs = 3;
    private const float VoiceVolume = .5f;

    /// <summary>How far a blow pushes back and flattens, and how fast one gets over it.</summary>
    private const float Back = .45f, Flat = .3f, Recovery = 9;

    private static readonly ParticleStyle StarStyle = new()
    {
        Mesh = Treasure.StarShape, Colours = [Palette.Yellow, Palette.YellowLight], Size = .3f, Speed = 4.4f, Spread = 75, Gravity = 9, Life = .7f,
        Radius = .25f, Glow = .5f,
    };

    private static readonly ParticleStyle DustStyle = new()
    {
        Mesh = Hamlet.Puff, Pass = DrawPass.Soft, Colours = [new(0xFF, 0xE6, 0xC0, 190)], Size = .34f, Growth = 1.8f, Life = .5f, Speed = 2,
        Spread = 95, Gravity = -.5f,
        Drag = .9f, Radius = .4f,
    };

    /// <summary>Rays of white light to all sides, about 2 wide.</summary>
    private static readonly MeshRecipe Burst = new("Blow Burst", 420, static () =>
    {
        const int rays = 16;
        var burst = Kit.Ball(.3f, 1).Paint(Palette.White);
        for (int i = 0; i < rays; i++)
        {
            float y = 1 - 2 * (i + .5f) / rays, wide = MathF.Sqrt(1 - y * y);
            var (sin, cos) = MathF.SinCos(i * Kit.Golden);
            var up = new Vector3(wide * cos, y, wide * sin);
            var aside = Vector3.Normalize(Vector3.Cross(up, MathF.Abs(up.Y) < .9f ? Vector3.UnitY : Vector3.UnitX));
            burst.Add(Kit.Lathe([(.16f, 0, 0), (0, .7f + i * 3 % 4 * .14f, 0)], 7, null, 1).Paint(Palette.White, 0xFFE88A)
                .Onto(up * .12f, aside, up, Vector3.Cross(aside, up)));
        }

        return burst.Glow(1);
    });

    /// <summary>Between the two of them, where the blow lands.</summary>
    private static readonly ParticleStyle FlashStyle = new()
    {
        Mesh = Burst, Size = .5f, SizeSpread = .15f, Speed = 0, Radius = .05f, Gravity = 0, Life = .45f, Spin = 0, Growth = 1.2f,
    };

    /// <summary>As long as two fight, something flashes between them: so long after one flash comes the next.</summary>
    private const float BetweenFlashes = .4f;

    /// <summary>Whoever leaps at somebody stops before him, and does not end up in him; by his own size.</summary>
    private const float Leap = .22f;

    private readonly ImpulseSource _jolt = new() { Strength = new(.05f, -.22f, 0), Seconds = .35f };
    private Transform _rig = null!;
    private Particles _flash = null!, _stars = null!, _dust = null!;
    private PetBehavior _fighter = null!;
    private float _struck, _size, _nextFlash;

    public required SoundClip Voice { get; init; }
    public required Transform Look { get; init; }

    /// <summary>Only a boar's adversary lets it flash: a pet's own face stays free.</summary>
    private bool IsWild => _fighter.MyTeam == PetBehavior.Team.Wild;

    protected override void OnCreated()
    {
        Object.Add(new SceneObject("Flash", position: new(0, .6f, 1)) { (_flash = new() { Style = FlashStyle }) });
        Object.Add(new SceneObject("Stars", position: new(0, .9f, 0)) { (_stars = new() { Style = StarStyle }) });
        Object.Add(new SceneObject("Dust", position: new(0, .1f, 0)) { (_dust = new() { Style = DustStyle }) });
        Object.Require<Entity>().Hurt += Show;
        _size = Look.LocalScale.Y;
        _rig = Look.Object.Find("Rig")!.Transform;
        _fighter = Object.Require<PetBehavior>();
    }

    protected override void OnUpdate()
    {
        if (IsWild && Clock.Time > _nextFlash && _fighter._animator.IsOn("Attacking")) Flash();
        if (_struck == 0) return;
        _struck = _struck < .01f ? 0 : _struck.Nearing(0, Recovery);
        Look.LocalPosition = -Vector3.UnitZ * (Back * _struck);
        Look.LocalScale = new Vector3(1 + Flat / 2 * _struck, 1 - Flat * _struck, 1 + Flat / 2 * _struck) * _size;
    }

    protected override void OnLateUpdate()
    {
        var leap = _rig.LocalPosition;
        if (leap.Z > Leap) _rig.LocalPosition = leap with { Z = Leap };
    }

    private void Show()
    {
        _struck = 1;
        if (IsWild) Flash();
        bool isLast = Object.Require<Entity>()._health <= 0;
        if (isLast) _jolt.Shake();
        _stars.Emit(isLast ? LastStars : Stars);
        _dust.Emit(Puffs);
        var source = Object.Require<SoundSource>();
        source.Play(SoundBook.Punch);
        source.Play(Voice, VoiceVolume);
    }

    private void Flash()
    {
        _nextFlash = Clock.Time + BetweenFlashes;
        _flash.Emit(1);
    }
}
