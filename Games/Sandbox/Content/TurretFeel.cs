namespace SandBox.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The recoil of a water gun, and its sound. While it has nobody to aim at, it looks at us.</summary>
public sealed class TurretFeel : Component
{
    /// <summary>From where it rests, and how soon it comes round: before its first shot.</summary>
    private const float ToUs = 180, Pace = 16;

    /// <summary>Longer than it takes to find the next one in a row.</summary>
    private const float Patience = .6f;

    private readonly SoundSource source = new() { Volume = .7f };
    private float turn = ToUs, alone = Patience;

    public required Turret Turret { get; init; }

    /// <summary>What one sees of its head.</summary>
    public required Transform Face { get; init; }

    protected override void OnStarted()
    {
        Object.Add(source);
        Turret.Shot += () =>
        {
            source.Play(SoundBook.Shoot);
            Turret.turret.TweenPunchScale(new Vector3(.16f, .16f, -.24f), .25f, 2, .5f);
        };
    }

    protected override void OnUpdate()
    {
        alone = Turret.target == null ? alone + Clock.Delta : 0;
        turn = turn.Nearing(alone > Patience ? ToUs : 0, Pace);
        Face.LocalAngles = new(0, turn, 0);
    }
}
