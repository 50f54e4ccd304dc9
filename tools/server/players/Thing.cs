namespace Server.players;

/// <summary>So many of something in a bag; less than none of it is taken away. Oil counts as a thing, too.</summary>
internal sealed record Thing(uint Id, int Count);
