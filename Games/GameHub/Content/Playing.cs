/*
 * Gives a seated guest his outbursts of joy. Guest puts the figure together and hands its
 * particles and voice to this component; after that OnUpdate counts down while he sits, fires the
 * cheer and starts a new random wait.
 */
namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Whoever sits at a game has a good time: now and then he throws up his arms, and a heart or a star rises over his head.</summary>
internal sealed class Playing : Component
{
    private const float Shortest = 2.5f, Longest = 6, VoiceVolume = .35f, Earshot = 5, Faintest = .25f;

    /// <summary>
    /// The cheer leads back to Sit by itself, but a guest who gets up in the middle of it goes to
    /// Idle.
    /// </summary>
    private static readonly StateTable Moves = FigureMoves.Gaits()
        .Add("Rejoice", FigureClips.SitAndCheer, next: "Sit")
        .Go("Sit", "Rejoice", When.Trigger("Rejoice")).Go("Rejoice", "Idle", When.Off("Sitting"));

    private static readonly ParticleStyle[] Feelings = [Feeling("Heart", Treasure.Heart, Palette.Harm),
        Feeling("Star", Treasure.StarShape, Palette.Yellow)];

    public required Particles _feeling;
    public required SoundSource _voice;

    private Animator _animator = null!;
    private Transform? _listener;
    private float _untilJoy = Shortest;

    public static SceneObject Guest(Outfit outfit, string name)
    {
        var figure = Figure.Create(outfit, name);
        var feeling = new Particles { Style = Feelings[0] };
        var voice = new SoundSource();
        figure.Add(new Animator(Moves));
        figure.Add(new FeetPace());
        figure.Add(voice);
        figure.Add(new Playing { _feeling = feeling, _voice = voice });
        figure.Add(new SceneObject("Feeling", position: new(0, 1.9f, 0)) { feeling });
        return figure;
    }

    protected override void OnStarted()
    {
        _animator = Object.Require<Animator>();
        var player = Scenes.FindTagged("Player");
        if (player != null) _listener = player.Transform;
    }

    protected override void OnUpdate()
    {
        // The countdown stands behind ||, so it only runs while he sits: getting up halts it, and
        // it goes on from there.
        if (!_animator.IsOn("Sitting") || (_untilJoy -= Clock.Delta) > 0) return;
        _untilJoy = Dice.Range(Shortest, Longest);
        _animator.Trigger("Rejoice");
        _feeling.Style = Feelings[Dice.Next(Feelings.Length)];
        _feeling.Emit(1);
        // Cheer and heart or star are already out, so without a player only the voice is missing.
        if (_listener is not { } listener || listener.Object == null) return;
        // From 1 beside the player down to 0 at 5 away. At 2.5 it is .5 and the volume .175; from
        // 3.75 on it is .25 or less and he stays silent.
        float nearness = 1 - Vector3.Distance(listener.Position, Transform.Position) / Earshot;
        if (nearness > Faintest) _voice.Play(SoundBook.Villager, nearness * VoiceVolume);
    }

    /// <summary>Leans back, so that it is seen from above.</summary>
    private static ParticleStyle Feeling(string name, MeshRecipe mesh, Rgba colour) => new()
    {
        Mesh = new MeshRecipe($"Hub Feeling {name}", 350, () => DollHouse.Part(mesh, colour).TurnX(43)), Size = .8f, SizeSpread = .1f, Speed = .6f,
        Spread = 8, Gravity = 0, Life = 1.6f, Radius = .05f, Spin = 0, Glow = .35f,
    };
}
