namespace Quandrel.Art;

using Quandrel.Runtime;

/// <summary>One colour of plastic: face from top to bottom, lip, and the dark line in the same hue.</summary>
public readonly record struct Tone(Rgba Top, Rgba Bottom, Rgba Lip, Rgba Line);
