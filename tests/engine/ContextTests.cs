/*
 * Checks how a Context creates, connects and hands out services, and which context counts as the
 * first. Services binds an interface, a class and a plain value; Start makes them, and Get returns
 * them. Harbour and Ship need each other, and their injected setters write to the static list
 * filled, which shows how often and in which order injection happened. Context.First is static
 * too, so the test that relies on it clears it before and after.
 */
namespace Engine.Tests;

/// <summary>How long-lived services find each other.</summary>
public sealed class ContextTests : EngineTest
{
    private static readonly List<string> filled = [];

    [Fact]
    public void Services_are_made_once_and_may_need_each_other()
    {
        filled.Clear();
        var context = new Services();
        Assert.Empty(filled);
        context.Start();
        // The second Start must change nothing: filled still holds one entry of each kind below.
        context.Start();
        var harbour = context.Get<IHarbour>();
        Assert.Same(harbour, context.Get<Ship>().Home);
        Assert.Same(context.Get<Ship>(), ((Harbour)harbour).Visitor);
        Assert.Same(context.Binder, ((Harbour)harbour).Binder);
        Assert.Equal("given", context.Get<string>());
        Assert.Equal(["of base", "of harbour"], filled);
        // A second context makes its own services. This also adds to filled, so it has to come
        // after the check of that list.
        Assert.NotSame(harbour, Started(new Services()).Get<IHarbour>());

        var outside = new Ship();
        context.Binder.injector.Inject(outside);
        Assert.Same(harbour, outside.Home);
        Assert.Contains("Int32", Assert.Throws<InvalidOperationException>(() => context.Get<int>()).Message);
    }

    [Fact]
    public void The_first_context_stays_first_until_it_is_cleared_and_a_view_loses_its_own_at_its_end()
    {
        Context.First = null;
        var (first, second) = (new Services(), new Services());
        Assert.Same(first, Context.First);
        Context.First = null;
        Assert.Null(Context.First);
        // The constructor claims First only while it is null, which is why second could not
        // replace first above.
        Assert.Same(second = new Services(), Context.First);

        var view = new SceneObject().Add<ContextView>();
        view.context = second;
        Life.DestroyNow(view.Object);
        Assert.Null(view.context);
        Context.First = null;
    }

    private static Services Started(Services context)
    {
        context.Start();
        return context;
    }

    private sealed class Services() : Context("view", true)
    {
        protected override void mapBindings()
        {
            Binder.Bind<IHarbour>().To<Harbour>();
            Binder.Bind<Ship>();
            Binder.Bind<string>().ToValue("given");
        }
    }

    private interface IHarbour;

    private class Place
    {
        /// <summary>
        /// Private, and declared in the base class: reflection on Harbour alone does not list it,
        /// so the injector has to visit base types as well.
        /// </summary>
        [Inject]
        private string Name
        {
            set => filled.Add("of base");
        }
    }

    private sealed class Harbour : Place, IHarbour
    {
        [Inject] public Ship? Visitor = null;

        [Inject]
        public Binder? Binder
        {
            get;
            set
            {
                field = value;
                // Notes "too early" if the Visitor field is still empty, so the expected "of
                // harbour" proves that fields are filled before this property.
                filled.Add(Visitor == null ? "too early" : "of harbour");
            }
        }
    }

    private sealed class Ship
    {
        [Inject] public IHarbour? Home { get; private set; }
    }
}
