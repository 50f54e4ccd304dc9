// Corners of things in the scene.
layout(location = 0) in vec3 corner;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 uv;
layout(location = 3) in vec2 lightUv;
layout(location = 4) in vec4 color;
uniform mat4 toWorld;

// Hands a corner on that lies at that point of the world.
void placeAt(vec3 world) {
    worldPoint = world;
    worldNormal = mat3(toWorld) * normal;
    uv0 = vec4(uv, lightUv);
    uv1 = uv2 = vec4(0);
    tint = vec4(color.rgb * color.a, color.a);
    grey = layer = 0;
    area = vec4(0, 0, 1, 1);
    gl_Position = toPicture * vec4(world, 1);
#ifdef _CLIP_ON
    bool clips = _ClipRect.x <= _ClipRect.z;
    gl_ClipDistance[0] = clips ? world.x - _ClipRect.x : 1;
    gl_ClipDistance[1] = clips ? world.y - _ClipRect.y : 1;
    gl_ClipDistance[2] = clips ? _ClipRect.z - world.x : 1;
    gl_ClipDistance[3] = clips ? _ClipRect.w - world.y : 1;
#endif
}

vec3 worldCorner() { return (toWorld * vec4(corner, 1)).xyz; }
