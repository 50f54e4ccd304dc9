/*
 * Tells that a connection has opened; it needs no data.
 */
namespace zub.net;

public sealed class OpenEventArgs : EventArgs;
