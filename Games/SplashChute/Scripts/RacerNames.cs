/*
 * Supplies a fixed list of names for the racers who are not the player.
 */
namespace Quandrel.SplashChute;

/// <summary>What the other racers call themselves.</summary>
internal static class RacerNames
{
    /// <summary>
    /// One array shared by all callers; readonly guards the reference and not the entries, so
    /// whoever wants another order has to shuffle a copy.
    /// </summary>
    public static readonly string[] All =
    [
        "Momo", "Kiki", "Pip", "Luna7", "SplashKid", "Bubbles", "Tobi", "Nori", "Wavey", "Juno", "Pepper", "Otto99", "Mango", "Lulu", "Flipper",
        "Zuzu", "Coco", "Finn", "Poppy", "Marlo", "Dewdrop", "Biscuit", "Sunny", "Hopper", "Nemi", "Ravi", "Tilda", "Bo", "Yuki", "Captain_Jo",
        "Pixel", "Ziggy", "Mila", "Noodle", "Rocket", "Sandy", "Tuck", "Olive", "Wiggles", "Jamie", "Breeze", "Kaya", "Puddle", "Theo", "Fizz",
        "Wheee!!",
    ];
}
