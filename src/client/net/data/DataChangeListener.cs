namespace zub;

/// <summary>Hears that a shared object was replaced.</summary>
public delegate void DataChangeListener(int key, object? data, object? oldData);
