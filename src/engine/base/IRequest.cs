namespace Engine;

/// <summary>Work that ends in a later frame; a routine can wait for it.</summary>
public interface IRequest
{
    bool Done { get; }
}
