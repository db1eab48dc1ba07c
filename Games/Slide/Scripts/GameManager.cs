namespace Slide;

using Quandrel.Runtime;

/// <summary>Leads the race: everybody jumps into the chute one after the other, the rivals set out, the player follows a moment later.</summary>
public sealed class GameManager : SingletonBehaviour<GameManager>
{
    private sealed class Calls : IWorldSystem
    {
        public Action? Ready, Start, PlayerStart, End;

        public void Attach(World world) { }
    }

    private const float JumpsApart = .1f, FogSeconds = 1;

    /// <summary>Before the start, at its opening, and when the view is clear.</summary>
    private static readonly (float From, float To) Misty = (7.5f, 52.7f), Opening = (10, 100), Clear = (100, 3000);

    public float startDelay = 2.5f;
    public float playerStartDelay = .2f;
    public required SceneObject startSceen;
    public required VirtualCamera startCamera, endCamera;
    public required Template splashEffect;
    public required Spline splashChuteSpline;

    /// <summary>Of the rival who jumps last so far.</summary>
    public float jumpDelay;
    public required ClipPlayer countDownAnimation;

    /// <summary>Where the rivals come down, and where the player does.</summary>
    public required BoxCollider endCollider, playerEndCollider;
    public Rgba waterFogColor = new(0, 0, 255);

    /// <summary>For developers: all begin shortly before the goal.</summary>
    public bool testEnd;

    private bool hasBegun;

    /// <summary>The countdown begins: into the chute.</summary>
    public static event Action? ReadyRace
    {
        add => World.Current.Get<Calls>().Ready += value;
        remove => World.Current.Get<Calls>().Ready -= value;
    }

    /// <summary>The rivals set out.</summary>
    public static event Action? StartRace
    {
        add => World.Current.Get<Calls>().Start += value;
        remove => World.Current.Get<Calls>().Start -= value;
    }

    public static event Action? PlayerStartRace
    {
        add => World.Current.Get<Calls>().PlayerStart += value;
        remove => World.Current.Get<Calls>().PlayerStart -= value;
    }

    /// <summary>The player has reached the goal.</summary>
    public static event Action? EndRace
    {
        add => World.Current.Get<Calls>().End += value;
        remove => World.Current.Get<Calls>().End -= value;
    }

    public void StartButton()
    {
        if (hasBegun) return;
        hasBegun = true;
        Race(DestroyToken).Forget();
        OpenFog(DestroyToken).Forget();
    }

    public void Endrace() => World.Current.Get<Calls>().End?.Invoke();

    protected override void OnStarted()
    {
        endCamera.Object.SetActive(false);
        ShowFog(Misty);
        foreach (var racer in Scenes.FindAll<SlideNPC>().OrderBy(static _ => Dice.Next(int.MaxValue))) racer.jumpDelay = jumpDelay += JumpsApart;
    }

    private async Task Race(CancellationToken ct)
    {
        var calls = World.Current.Get<Calls>();
        countDownAnimation.Play();
        calls.Ready?.Invoke();
        startSceen.SetActive(false);
        startCamera.Object.SetActive(false);
        await Wait.Seconds(startDelay, ct);
        calls.Start?.Invoke();
        await Wait.Seconds(playerStartDelay, ct);
        calls.PlayerStart?.Invoke();
    }

    private static async Task OpenFog(CancellationToken ct)
    {
        var (near, far) = (Stage.Current.Mood.FogFrom, Stage.Current.Mood.FogTo);
        for (float t = 0; t < FogSeconds; t += Clock.Delta)
        {
            ShowFog((near, float.Lerp(far, Opening.To, t)));
            await Wait.NextFrame(ct);
        }

        for (float t = 0; t < FogSeconds; t += Clock.Delta)
        {
            ShowFog((float.Lerp(Opening.From, Clear.From, t), float.Lerp(Opening.To, Clear.To, t)));
            await Wait.NextFrame(ct);
        }
    }

    private static void ShowFog((float From, float To) fog) => (Stage.Current.Mood.FogFrom, Stage.Current.Mood.FogTo) = fog;
}
