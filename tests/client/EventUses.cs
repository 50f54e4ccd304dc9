using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Client.Tests;

/// <summary>
/// Finds where the client raises and hears events. An event is declared once, as a constant, with the types of its
/// arguments in the comment behind it: <c>public const string PLAY_BG = "audio.play.bg"; // string clip, uint volume</c>.
/// </summary>
internal sealed class EventUses(CSharpCompilation client)
{
    /// <summary>Uses by a text instead of a constant, and those with other types than the constant tells.</summary>
    public List<string> Wrong(Func<Location, string> place) =>
    [
        .. client.SyntaxTrees.AsParallel().Where(static tree => tree.ToString().Contains("Messenger.")).SelectMany(tree =>
        {
            var model = client.GetSemanticModel(tree);
            return tree.GetRoot().DescendantNodes().OfType<InvocationExpressionSyntax>()
                .Select(call => Complaint(call, model) is { } complaint ? $"{place(call.GetLocation())}: {complaint}" : null).OfType<string>();
        }).Order(),
    ];

    private static string? Complaint(InvocationExpressionSyntax call, SemanticModel model)
    {
        if (call.ArgumentList.Arguments is not [{ Expression: var name }, ..]) return null;
        if (model.GetSymbolInfo(call).Symbol is not IMethodSymbol { Name: not "MarkAsPermanent", ContainingType.Name: "Messenger", Parameters: [{ Name: "eventType" }, ..] } method) return null;
        if (name is LiteralExpressionSyntax) return $"declare {name} as a constant, and use that";
        if (model.GetSymbolInfo(name).Symbol is not IFieldSymbol { IsConst: true } constant) return null;
        var used = string.Join(", ", method.TypeArguments.Select(static type => type.ToDisplayString(SymbolDisplayFormat.MinimallyQualifiedFormat)));
        var (declared, types) = Declared(constant);
        return used == types ? null : $"{constant.ContainingType.Name}.{constant.Name} is used with ({used}), but declared with ({declared})";
    }

    /// <summary>The comment behind the constant, and the same without the arguments' names.</summary>
    private static (string Comment, string Types) Declared(IFieldSymbol constant)
    {
        var comment = constant.DeclaringSyntaxReferences[0].GetSyntax().FirstAncestorOrSelf<FieldDeclarationSyntax>()!
            .GetTrailingTrivia().FirstOrDefault(static trivia => trivia.IsKind(SyntaxKind.SingleLineCommentTrivia)).ToString().TrimStart('/', ' ');
        if (comment == "") return ("", "");
        var arguments = SyntaxFactory.ParseParameterList($"({comment})").Parameters;
        return (comment, string.Join(", ", arguments.Select(static argument => argument.Type!.ToString())));
    }
}
