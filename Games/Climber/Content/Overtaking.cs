namespace Quandrel.Climbing;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>Cheers whoever climbs past a rival, once for each, and the more when nobody is left ahead.</summary>
public sealed class Overtaking : Component
{
    /// <summary>Nobody is past whom his next swing brings back.</summary>
    private const float Clear = .7f;

    private readonly HashSet<global::Climber> passed = [];
    private readonly SoundSource source = new();

    public required global::ClimberEngine Engine { get; init; }

    /// <summary>Switched on for each cheer; it goes by itself.</summary>
    public required SceneObject Cheer { get; init; }

    public required Label Words { get; init; }

    protected override void OnStarted() => Object.Add(source);

    protected override void OnUpdate()
    {
        var player = Engine.Player;
        if (player == null || player.Dead) return;
        float height = player._pivotPoint.Position.Y - Clear;
        global::Climber? latest = null;
        bool isAnyAhead = false;
        foreach (var rival in Engine.Rivals)
        {
            if (rival.Dead) continue;
            if (rival._pivotPoint.Position.Y > height) isAnyAhead = true;
            else if (passed.Add(rival)) latest = rival;
        }

        if (latest == null) return;
        Words.Text = isAnyAhead ? $"Past {latest.ClimberName}!" : "You lead!";
        Cheer.SetActive(false);
        Cheer.SetActive(true);
        source.TuneTo(passed.Count * 2);
        source.Play(SoundBook.Star);
    }
}
