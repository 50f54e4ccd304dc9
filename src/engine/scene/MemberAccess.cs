using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>Reads and writes a member without boxing its value, for what changes every frame.</summary>
internal sealed record MemberAccess<T>(Func<object, T> Get, Action<object, T> Set)
{
    public static MemberAccess<T> To(MemberInfo member)
    {
        var owner = Expression.Parameter(typeof(object));
        var value = Expression.Parameter(typeof(T));
        var place = Expression.MakeMemberAccess(Expression.Convert(owner, member.DeclaringType!), member);
        return new MemberAccess<T>(
            Expression.Lambda<Func<object, T>>(place, owner).Compile(),
            Expression.Lambda<Action<object, T>>(Expression.Assign(place, value), owner, value).Compile());
    }
}
