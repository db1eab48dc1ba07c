namespace Quandrel.BlasterRally.Content;

using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>
/// The sounds of the alley, the count of pins, and the end: whoever has cleared his lane first has won. A lane whose last pin somebody else has
/// felled is nobody's victory.
/// </summary>
public sealed class AlleyFeel : Component
{
    private const float Semitones = 12, Downcast = -.02f;

    private readonly int?[] _clearedBy = new int?[Lanes.Colours.Length];
    private List<ShootZone> _zones = [];
    private int _row;

    public required BlasterRallyCharacter Racer { get; init; }

    /// <summary>Once the race is over nobody steers.</summary>
    public required SceneObject Stick { get; init; }

    /// <summary>Whoever is seen on each lane; the player's figure is a root of its own.</summary>
    public required SceneObject[] Looks { get; init; }
    public required SoundSource Source { get; init; }
    public required SoundSource Notes { get; init; }
    public required SceneObject End { get; init; }
    public required Label Text { get; init; }

    /// <summary>Below the title: who was faster.</summary>
    public required Label Winner { get; init; }

    /// <summary>How many pins are left on each lane.</summary>
    public required Label[] Counts { get; init; }

    protected override void OnStarted()
    {
        _zones = Scenes.FindAll<ShootZone>();
        Racer.PickedUp += () => Play(SoundBook.Pop, Racer.Bullets.Count);
        Racer.Fired += () => Source.Play(SoundBook.Cannon, .5f);
        foreach (var target in Scenes.FindAll<BreakableTarget>())
            target.WasHit += isLast =>
            {
                if (target.MyShootZone == null) return;
                int lane = target.MyShootZone.IdIndex;
                _clearedBy[lane] = target.HitBy ?? lane;
                if (lane != Racer._idIndex) return;
                if (isLast) Play(SoundBook.Kick, _row++ % 10);
                else Source.Play(SoundBook.Punch, .7f);
            };
        foreach (var gate in Scenes.FindAll<PinGate>()) gate.Opened += () => Source.Play(SoundBook.Victory, .6f);
        foreach (var bomb in Scenes.FindAll<Grenade>())
        {
            bomb.Thrown += () => Source.Play(SoundBook.Whoosh);
            bomb.Exploded += () => Source.Play(SoundBook.Cannon);
        }
    }

    protected override void OnUpdate()
    {
        if (End.ActiveSelf) return;
        for (int lane = 0; lane < Lanes.Colours.Length; lane++)
        {
            int left = 0;
            foreach (var zone in _zones)
                if (zone.IdIndex == lane) left += zone.Targets.Count;
            Counts[lane].SetNumber(left);
            if (left > 0 || _clearedBy[lane] != lane) continue;
            bool isOwn = lane == Racer._idIndex;
            (Text.Text, Winner.Text) = isOwn ? ("Strike!", "Your lane is clear first") : ("Too late!", $"{Lanes.Names[lane]} was faster");
            Cheer(FigureOn(lane));
            if (isOwn) End.Add(new SceneObject("Confetti", RectTransform.Fill()) { new ConfettiFace { Shot = 130 } });
            else LookSad(Looks[Racer._idIndex]);
            Source.Play(isOwn ? SoundBook.Victory : SoundBook.Fail);
            Stick.SetActive(false);
            End.SetActive(true);
            return;
        }
    }

    private SceneObject FigureOn(int lane) => Looks[lane].FindDeep("Rig")!.Parent!;

    /// <summary>Without the little dance of whoever has nothing to do.</summary>
    private void LookSad(SceneObject look)
    {
        Faces.Frighten(FigureOn(Racer._idIndex), 0, Downcast);
        if (look.GetInChildren<GreetsUs>() is { } greets) greets.Enabled = false;
    }

    /// <summary>Arms up, whatever his legs were about to do.</summary>
    private static void Cheer(SceneObject figure)
    {
        if (figure.GetInParents<AimsAhead>() is { } arm) arm.LetGo();
        if (figure.GetInParents<Animator>() is { } moves) moves.Enabled = false;
        if (figure.GetInParents<WalkAgent>() is { } legs) legs.Enabled = false;
        figure.Add(new ClipPlayer(FigureClips.Cheer) { PlaysAtOnce = true });
    }

    private void Play(SoundClip clip, int step)
    {
        Notes.Pitch = MathF.Pow(2, step / Semitones);
        Notes.Play(clip, .7f);
    }
}
