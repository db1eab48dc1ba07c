namespace Quandrel.SplashChute.Content;

/// <summary>
/// All tracks, world by world. Each has a way and a colour of its own, and ends with a long run that nobody can cut short. Many mats
/// lie beside the middle: whoever only drifts down it is overtaken by those who steer for them.
/// </summary>
public static class Tracks
{
    private const float Start = 75, Steep = .085f;

    /// <summary>Behind a pad in mid-race: who flies straight on comes down in the chute again, and who steers reaches the bends below.</summary>
    private const float Landing = 180;

    public static readonly TrackPlan[][] All =
    [
        [
            // Urchins come with the second track: they throw back the others, and help whoever leaves it at one swipe.
            new("First Splash", static way =>
                way.Straight(Start).Turn(75, 44).Turn(-150, 44).Straight(40).Turn(150, 40).Turn(-75, 40).Pad().Straight(Landing)
                .Hairpins(3, 60, 27).End(60, 220), "b"),
            new("Snake", static way => way.Straight(Start).Hairpins(3, 80, 26).Pad().Straight(Landing).Hairpins(1, 74, 26, -1).End(60, 220),
                "bobbbbbbb")
            {
                Paint = ChutePaint.Pink, Hour = DayLight.Morning,
            },
            new("Corkscrew", static way =>
                way.Straight(Start).Turn(1080, 28, Steep).Pad().Straight(Landing).Turn(-720, 28, Steep).Hairpins(1, 60, 26).End(), "bbbobbbbb")
            {
                Paint = ChutePaint.Yellow,
            },
            new("Harbour Wheel", static way =>
                way.Straight(Start).Turn(-90, 36).Straight(60).Turn(270, 42).Straight(80).Turn(180, 32).Straight(80).Turn(-180, 28)
                    .Straight(70).Turn(-180, 28).Straight(20).Pad().Straight(Landing).Turn(90, 27).Straight(30).Turn(-90, 27).End(60, 220),
                "bbbbbobbb")
            {
                Paint = ChutePaint.Mint, Hour = DayLight.Evening,
            },
        ],
        [
            new("Red Gate", static way => way.Straight(Start).Hairpins(3, 100, 28, -1).Pad().Straight(Landing).Turn(720, 30, .09f).End(), "bbbobbbbb")
            {
                Paint = ChutePaint.Teal,
            },
            new("Two Towers", static way =>
                way.Straight(Start).Turn(1080, 26, .09f).Pad().Straight(Landing).Hairpins(1, 50, 26).Turn(-720, 26, .09f).End(), "bbbbobbbb")
            {
                Paint = ChutePaint.Cream, Hour = DayLight.Morning,
            },
            new("Rattlesnake", static way => way.Straight(Start).Hairpins(5, 50, 24).Pad().Straight(100).Hairpins(3, 50, 24, -1).End(), "bbobbbbbb")
            {
                Paint = ChutePaint.Violet, Hour = DayLight.Dusk,
            },
            new("Grand Canyon", static way => way.Straight(Start).Hairpins(1, 150, 38).Pad().Straight(110).Hairpins(3, 90, 27, -1).End(), "bbbbbobbb")
            {
                Paint = ChutePaint.Sky,
            },
        ],
        [
            new("Powder", static way =>
                way.Straight(Start).Turn(-60, 50).Turn(120, 50).Turn(-120, 46).Turn(60, 46).Pad().Straight(Landing).Hairpins(4, 70, 26).End(60, 220),
                "bbbobbbbb")
            {
                Paint = ChutePaint.Red,
            },
            new("Ice Spiral", static way => way.Straight(Start).Turn(1440, 27, .09f).Pad().Straight(Landing).Hairpins(2, 60, 26, -1).End(),
                "bbbbobbbb")
            {
                Paint = ChutePaint.Sky, Hour = DayLight.Morning,
            },
            new("Avalanche", static way =>
                way.Straight(Start).Hairpins(3, 78, 26).Pad().Straight(Landing).Turn(-720, 28, .09f).Hairpins(1, 50, 25, -1).End(), "bbobbbbbb")
            {
                Paint = ChutePaint.Violet, Hour = DayLight.Dusk,
            },
            new("Aurora", static way =>
                way.Straight(Start).Turn(720, 28, Steep).Hairpins(2, 70, 26, -1).Pad().Straight(Landing).Turn(-1080, 27, Steep).End(), "bbbbbbbob")
            {
                Paint = ChutePaint.Night, Hour = DayLight.Night,
            },
        ],
    ];

    /// <summary>The world of a track and its number there; the first are 0.</summary>
    public static (int World, int Track) Find(string? name)
    {
        for (int world = 0; world < All.Length; world++)
            if (Array.FindIndex(All[world], plan => plan.Name == name) is >= 0 and var track) return (world, track);
        return default;
    }

    /// <summary>The long run. Whoever takes its pad comes down just before the pool.</summary>
    private static Course End(this Course way, float toPad = 90, float fromPad = 170) => way.Straight(toPad).Pad().Straight(fromPad);
}
