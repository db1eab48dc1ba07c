/*
 * Keeps thirty names as plain data, none of them twice; the array is shared, so whoever changes an
 * entry changes it for all.
 */
namespace Quandrel.BargeBrawl.Content;

/// <summary>Who sails the other rafts.</summary>
internal static class Nicknames
{
    public static readonly string[] All =
    [
        "Morgan", "Pip", "Salty Sue", "Barnaby", "Coco", "Finn", "Marlow", "Peg", "Odd Otto", "Shelly", "Gus", "Nell", "Kelpie",
        "Hugo", "Dot", "Squid",
        "Tilda", "Brine", "Wanda", "Old Nap", "Lulu", "Bosun", "Frida", "Moss", "Anchovy", "Juno", "Rusty", "Pearl", "Tom Tide", "Biscuit",
    ];
}
