namespace Server.shop;

/// <summary>A purchase that a player has begun, at the price of that moment. It is delivered when it is paid, once.</summary>
internal sealed record Order(string Number, Product Product, uint Count, bool IsPaid = false);
