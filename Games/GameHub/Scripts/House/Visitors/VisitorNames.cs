/*
 * Holds the names from which VisitorController draws one for each new visitor.
 */
namespace Quandrel.GameHub.House.Visitors;

/// <summary>What visitors are called.</summary>
internal static class VisitorNames
{
    /// <summary>
    /// The draw is by index, so the order has no meaning, and a name entered twice comes up more
    /// often. The upper bound is taken from Count, so names can be added or removed freely, but the
    /// list must not become empty, as any index would then fail. Two visitors may bear the same
    /// name at once.
    /// </summary>
    public static readonly IReadOnlyList<string> RANDOM_NAMES =
    [
        "Ada", "Alma", "Amir", "Anouk", "Aria", "Arlo", "Asa", "Astrid", "Aya", "Basil", "Bea", "Benno", "Birdie", "Bo", "Bram", "Bruna",
        "Cai", "Calla", "Casper", "Celia", "Chidi", "Clem", "Cleo", "Cora", "Dag", "Dalia", "Dara", "Della", "Dexter", "Dina", "Doro",
        "Duna", "Edda", "Eero", "Eiko", "Elio", "Elke", "Emre", "Enzo", "Esme", "Ezra", "Faye", "Femi", "Fenna", "Fern", "Finn", "Flora",
        "Freya", "Gael", "Gio", "Greta", "Gus", "Hana", "Hank", "Hedda", "Hugo", "Ida", "Ike", "Ilse", "Imani", "Indi", "Ines", "Iva",
        "Ivo", "Jana", "Jasper", "Jem", "Jill", "Joao", "Jolie", "Juno", "Kai", "Kaja", "Kenji", "Kiki", "Kira", "Kofi", "Lale", "Lars",
        "Leda", "Lenny", "Lina", "Lio", "Lotte", "Lou", "Luz", "Mabel", "Malu", "Manu", "Marlo", "Maya", "Mika", "Milo", "Mina", "Moss",
        "Nadia", "Nalu", "Nell", "Nico", "Nilo", "Noor", "Nova", "Odile", "Oki", "Olga", "Omar", "Otis", "Paz", "Pearl", "Per", "Pia",
        "Pip", "Quinn", "Rafi", "Remy", "Rhea", "Rio", "Romy", "Rosa", "Rune", "Sada", "Sami", "Selma", "Sol", "Suki", "Sven", "Tara",
        "Teo", "Tilda", "Tomke", "Tove", "Uma", "Uri", "Vera", "Vito", "Wanda", "Wim", "Wren", "Yara", "Yuki", "Zadie", "Zeno", "Zia",
        "Zola", "Bixby", "Mochi", "Pogo",
    ];
}
