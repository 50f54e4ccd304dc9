namespace zub.battlescene;

/// <summary>A place on the ground in thousandths of a unit of the world; y is the depth.</summary>
public record struct t_Pos(double x, double y);
