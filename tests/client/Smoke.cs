/*
 * Passes as soon as the runner can load and run tests here.
 */
namespace Client.Tests;
public class Smoke { [Fact] public void Works() => Assert.Equal(4, 2 + 2); }
