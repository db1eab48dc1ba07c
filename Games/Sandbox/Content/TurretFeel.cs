namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The recoil of a water gun, and its sound.</summary>
public sealed class TurretFeel : Component
{
    private readonly SoundSource source = new() { Volume = .7f };

    public required Turret Turret { get; init; }

    protected override void OnStarted()
    {
        Object.Add(source);
        Turret.Shot += () =>
        {
            source.Play(SoundBook.Shoot);
            Turret.turret.TweenPunchScale(new Vector3(.16f, .16f, -.24f), .25f, 2, .5f);
        };
    }
}
