namespace Quandrel.BlasterRally.Content;

using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>The sounds of the alley, and its end: whoever has cleared his lane first has won.</summary>
public sealed class AlleyFeel : Component
{
    private const float Semitones = 12;

    private List<ShootZone> _zones = [];
    private int _row;

    public required BlasterRallyCharacter Racer { get; init; }
    public required SoundSource Source { get; init; }
    public required SoundSource Notes { get; init; }
    public required SceneObject End { get; init; }
    public required Label Text { get; init; }

    protected override void OnStarted()
    {
        _zones = Scenes.FindAll<ShootZone>();
        Racer.PickedUp += () => Play(SoundBook.Pop, Racer.Bullets.Count);
        Racer.Fired += () => Source.Play(SoundBook.Cannon, .5f);
        foreach (var target in Scenes.FindAll<BreakableTarget>())
            target.WasHit += isLast =>
            {
                if (target.MyShootZone == null || target.MyShootZone.IdIndex != Racer._idIndex) return;
                if (isLast) Play(SoundBook.Kick, _row++ % 10);
                else Source.Play(SoundBook.Punch, .7f);
            };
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
            if (_zones.Exists(zone => zone.IdIndex == lane && zone.IsAlive)) continue;
            bool isOwn = lane == Racer._idIndex;
            Text.Text = isOwn ? "Strike!" : "Too late!";
            Source.Play(isOwn ? SoundBook.Victory : SoundBook.Fail);
            End.SetActive(true);
            return;
        }
    }

    private void Play(SoundClip clip, int step)
    {
        Notes.Pitch = MathF.Pow(2, step / Semitones);
        Notes.Play(clip, .7f);
    }
}
